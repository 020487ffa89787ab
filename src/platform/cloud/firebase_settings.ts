import { TurboModuleRegistry } from 'react-native'

/** A native build without Firebase's settings leaves its modules out. */
export const hasFirebase = () => !!TurboModuleRegistry.get('NativeRNFBTurboApp')
