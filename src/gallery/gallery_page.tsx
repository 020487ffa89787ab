import type { ComponentType } from 'react'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/page'
import { Nav } from '@/utils/navigation'

const files = require.context('./sections', false, /\.tsx$/)
/** `isWhole`: it scrolls by itself. */
type Section = { default: ComponentType; isWhole?: boolean }
const titleOf = (file: string) => file.replace('./', '').replace('.tsx', '').replaceAll('_', ' ')

/** Every piece of the kit in its states, for developers to find and to look at. */
export default function GalleryPage({ arg: file }: { arg?: string }) {
  if (!file)
    return (
      <Page title="Galeri">
        <PageBody>
          {files.keys().map((name) => (
            <CustomButtonOutline key={name} label={titleOf(name)} onPressed={() => Nav.to('/gallery', name)} />
          ))}
        </PageBody>
      </Page>
    )
  const { default: Section, isWhole } = files(file) as Section
  return (
    <Page title={titleOf(file)}>
      {isWhole ? (
        <Section />
      ) : (
        <PageBody>
          <Section />
        </PageBody>
      )}
    </Page>
  )
}
