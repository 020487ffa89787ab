export { View as AboveKeyboard } from 'react-native'
