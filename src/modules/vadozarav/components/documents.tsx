import { ScrollView } from 'react-native'
import { downloadFileDio } from '@/services/repository/download'
import { nameOf } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { EsuratMenuCard } from './esurat_menu_card'

type Document = { filename?: string; url?: string }

/** Shows a document or a picture, and saves anything else. `title` names the file that is saved. */
export function openDocument({ url = '' }: Document, title: string) {
  const kind = nameOf(url).split('.').at(-1) ?? ''
  if (kind === 'pdf') return Nav.to('/lampiran-page', { url, title })
  if (['png', 'jpg', 'jpeg'].includes(kind)) return Nav.to('/profile-image-view', { image: url, type: 'Default' })
  return downloadFileDio(url, title)
}

type Props = {
  /** What each of them is called on its tile. */
  title: string
  files: Document[]
  /** With the name of the file, that of what is saved. */
  classification?: string
}

/** The documents of a letter or memo, side by side. */
export const Documents = ({ title, files, classification = '' }: Props) =>
  files.length > 0 && (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0, marginHorizontal: -Sizes.paddingHorizontalPage }}
      contentContainerStyle={{ gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage }}
    >
      {files.map((file, index) => {
        const name = file.filename || nameOf(file.url ?? '')
        return (
          <EsuratMenuCard
            // biome-ignore lint/suspicious/noArrayIndexKey: two may have one name
            key={`${index} ${name}`}
            icon="file"
            title={title}
            subtitle={name}
            onTap={() => openDocument(file, `${classification.replace(/^-$/, '')}-${name.replace(/\.\w+$/, '')}`)}
            style={{ width: Sizes.size220 }}
          />
        )
      })}
    </ScrollView>
  )
