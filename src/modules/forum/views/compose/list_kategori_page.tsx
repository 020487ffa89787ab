/*
 * Lists the categories, each followed by its closer subjects, and hands the tapped one to the
 * form's controller, which stores it and goes back. The list is loaded through that controller's
 * own Remote.
 */
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AddForumController } from '../../controllers/add_forum_controller'

/** What a thread can be about. The form from which it was opened hears what is tapped. */
export default function ListKategoriPage({ arg: threadKey }: { arg?: string }) {
  const styles = useStyles()
  // Has to be asked for with the same key as the form, or the choice would land in another
  // controller.
  const c = useController(AddForumController, threadKey)
  return (
    <Page title="Daftar Kategori">
      <PageBody>
        <RemoteView data={c.kategori}>
          {(subjects) =>
            subjects.map((subject) => (
              <View key={subject._id}>
                {[subject, ...subject.children].map((kategori) => {
                  // The main subject is the first of the spread array, so comparing identity tells
                  // it from its children. One with two children gives three rows: a headline and
                  // two indented ones. Children of children are not listed.
                  const isPart = kategori !== subject
                  return (
                    <CustomOnTap
                      key={kategori._id}
                      onTap={() => c.chooseKategori(kategori)}
                      style={[styles.row, isPart && styles.part]}
                    >
                      <AppText variant={isPart ? 'bodyLarge' : 'headlineLarge'}>{`• ${kategori.name}`}</AppText>
                    </CustomOnTap>
                  )
                })}
              </View>
            ))
          }
        </RemoteView>
      </PageBody>
    </Page>
  )
}

const useStyles = themed(() => ({
  row: { minHeight: 44, justifyContent: 'center' },
  part: { paddingLeft: Sizes.size24 },
}))
