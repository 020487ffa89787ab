/*
 * Lists the quizzes in pages, with a dropdown in the title bar to choose the subject. The list and
 * the dropdown both work from GameController: a choice goes to chooseSubject, and the trigger
 * shows the subject that the controller then holds.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useLoaded } from '@/components/loading/use_loaded'
import { Icon } from '@/components/media/icon'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { KategoriItemComponent } from '../components/game_card'
import { GameController } from '../controllers/game_controller'
import type { KategoriGameModel } from '../models/game_model'

/** All quizzes, or those of one subject. */
export default function ListCategoriGamePage() {
  const { kategori } = useController(GameController)
  return (
    <Page title="Quizz" action={<Subjects />}>
      <PagedListView list={kategori} row={row} empty="Tidak Ada Riwayat Permainan" />
    </Page>
  )
}
const row = (kategori: KategoriGameModel) => <KategoriItemComponent kategori={kategori} />

const Subjects = observer(function Subjects() {
  const styles = useStyles()
  const { subjects, subject, chooseSubject } = useController(GameController)
  // The dropdown takes plain items and no remote view draws the subjects here, so they are asked
  // for by this hook.
  useLoaded(subjects)
  // Until the subjects have arrived this is an empty list, while the trigger can already show the
  // current name. A subject with id 7 becomes code 7 for the dropdown, and onChanged turns the
  // code back into the id.
  const items = (subjects.value ?? []).map(({ id, name }) => ({ code: id, text: name }))
  return (
    <CustomDropdownOption
      label={`Kategori: ${subject.name}`}
      items={items}
      value={{ code: subject.id, text: subject.name }}
      onChanged={({ code, text }) => chooseSubject({ id: code, name: text })}
      style={styles.trigger}
      trigger={
        <View style={styles.subject}>
          <AppText color="primary" numberOfLines={1} style={styles.name}>
            {subject.name}
          </AppText>
          <Icon name="filter" size={Sizes.size20} color="primary" />
        </View>
      }
    />
  )
})

/**
 * The limited width and the shrinking name keep a long subject on one line, with the icon still
 * beside it.
 */
const useStyles = themed(() => ({
  trigger: { minHeight: 44, maxWidth: '65%', justifyContent: 'center' },
  subject: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size6 },
  name: { flexShrink: 1, fontWeight: '600' },
}))
