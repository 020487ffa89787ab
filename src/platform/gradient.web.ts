import type { ViewStyle } from 'react-native'

export const gradient = (colours: string) => ({ backgroundImage: colours }) as ViewStyle
