/*
 * Shows an organisation's emblem and name, with rows of figures below them. The header comes from
 * the controller for its id, and `type` selects the function that turns this header and the
 * `kwartirName` into rows of labels and values. While the header loads, a block of fixed height
 * holds the place.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import type { GugusType } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { figures } from '../controllers/figures'
import { HeaderController } from '../controllers/header_controller'
import { Identity } from './identity'

/**
 * Unlike in some neighbouring components, `type` is required: it picks the entry of `figures`, and
 * there is no fallback.
 */
type Props = { idSekolah: string; type: GugusType }

/** Who an organisation is, and how large. */
export const HeaderKwartir = observer(function HeaderKwartir({ idSekolah, type }: Props) {
  const styles = useStyles()
  const c = useController(HeaderController, idSekolah)
  // A row is keyed by its first label and a figure by its own. First labels must therefore differ
  // between rows, and labels within one row, or React confuses them.
  return (
    <RemoteView isPart data={c.header} skeleton={<Skeleton count={1} block={styles.wait} />}>
      {(header) => (
        <Card>
          <Identity header={header} type={type} size={Sizes.size76} />
          {figures[type](header, c.kwartirName).map((row) => (
            <View key={row[0]?.[0]} style={styles.row}>
              {row.map(([label, value]) => (
                <View key={label} accessible style={styles.figure}>
                  <AppText variant="labelSmall" color="surface" style={styles.text}>
                    {label}
                  </AppText>
                  <AppText variant="headlineMedium" style={styles.text}>
                    {value}
                  </AppText>
                </View>
              ))}
            </View>
          ))}
        </Card>
      )}
    </RemoteView>
  )
})

/**
 * Figures share a row evenly: with three of them, each gets a third of the width left after two
 * gaps.
 */
const useStyles = themed(() => ({
  wait: { height: Sizes.size220 },
  row: { flexDirection: 'row', gap: Sizes.size8, paddingTop: Sizes.size12 },
  figure: { flex: 1, alignItems: 'center', gap: Sizes.size4 },
  text: { textAlign: 'center' },
}))
