/*
 * One route serves as both menu and detail page. Without `arg` it lists a card per section module,
 * titled from the file name and subtitled with the labels of its samples; tapping a card opens the
 * same route with that module's key. With `arg` it loads that module and draws its default export,
 * a map from label to component. The labels serve as headings and as React keys.
 */
import type { ComponentType } from 'react'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * The bundler resolves this folder, so a `.tsx` file put directly in `sections` joins the menu
 * without being registered. `false` leaves subfolders out.
 */
const files = require.context('./sections', false, /\.tsx$/)
/** Its pieces by the names to import, each in its states. `isWhole`: the only one scrolls by itself. */
type Section = { default: Record<string, ComponentType>; isWhole?: boolean }
/**
 * './jadwal_dan_nilai.tsx' becomes 'Jadwal dan nilai': only the first letter is raised.
 */
const titleOf = (file: string) => {
  const words = file.replace('./', '').replace('.tsx', '').replaceAll('_', ' ')
  return words.charAt(0).toUpperCase() + words.slice(1)
}

/** The pieces of the kit in their states, for developers to find and to look at. */
export default function GalleryPage({ arg: file }: { arg?: string }) {
  // Called above the early return, so that the hook runs in both modes.
  const styles = useStyles()
  if (!file)
    return (
      <Page title="Galeri">
        <PageBody>
          {files.keys().map((name) => (
            <CustomOnTap key={name} onTap={() => Nav.to('/gallery', name)}>
              <Card>
                <AppText variant="headlineMedium">{titleOf(name)}</AppText>
                <AppText color="surface">{Object.keys((files(name) as Section).default).join(', ')}</AppText>
              </Card>
            </CustomOnTap>
          ))}
        </PageBody>
      </Page>
    )
  // `file` has to be a key just as `files.keys()` gives it, with './' and the extension.
  const { default: pieces, isWhole } = files(file) as Section
  const samples = Object.entries(pieces)
  return (
    <Page title={titleOf(file)}>
      {isWhole ? (
        samples.map(([name, Sample]) => <Sample key={name} />)
      ) : (
        <PageBody>
          {samples.map(([name, Sample]) => (
            <View key={name} style={styles.piece}>
              <AppText role="heading" color="surface">
                {name}
              </AppText>
              <Sample />
            </View>
          ))}
        </PageBody>
      )}
    </Page>
  )
}

const useStyles = themed(() => ({ piece: { gap: Sizes.size16, paddingBottom: Sizes.size16 } }))
