import type { ComponentType } from 'react'
import { CustomButtonOutline } from '@/components/custom_buttons'
import { Page, PageBody } from '@/components/page'
import { Nav } from '@/utils/navigation'

const files = require.context('./sections', false, /\.tsx$/)
const titleOf = (file: string) => file.replace('./', '').replace('.tsx', '').replaceAll('_', ' ')

/** Every piece of the kit in its states, for developers to find and to look at. */
export default function GalleryPage({ arg: file }: { arg?: string }) {
  const Section = file && (files(file) as { default: ComponentType }).default
  return (
    <Page title={file ? titleOf(file) : 'Galeri'}>
      <PageBody>
        {Section ? (
          <Section />
        ) : (
          files
            .keys()
            .map((name) => (
              <CustomButtonOutline key={name} label={titleOf(name)} onPressed={() => Nav.to('/gallery', name)} />
            ))
        )}
      </PageBody>
    </Page>
  )
}
