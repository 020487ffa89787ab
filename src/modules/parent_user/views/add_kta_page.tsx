import { StyleSheet, View } from 'react-native'
import { RoundedAppbarLeading } from '@/components/appbars/rounded_appbar_leading'
import { CardScanner } from '@/components/scanner/card_scanner'
import { Controllers } from '@/state/registry'
import { AddKtaController } from '../controllers/add_kta_controller'

export default function AddKtaPage() {
  // Keeps the scanned card until the page that takes this one's place has loaded.
  const c = Controllers.put(AddKtaController)
  return (
    <View style={StyleSheet.absoluteFill}>
      <CardScanner hint="Silahkan Scan QR KTA" onScanned={c.onCodeScanned} />
      <RoundedAppbarLeading />
    </View>
  )
}
