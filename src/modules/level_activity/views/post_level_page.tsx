/*
 * Composes a post from a text field and a card drawn for one achievement. The controller holds the
 * text, the achievement and the chosen sender, while the page holds a ref to the drawn card and
 * hands that view over for posting or capturing. The choice of sender goes to the controller
 * through `chooseSender` and comes back as `isKwartir`, which sets both the label and the photo.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { session } from '@/controllers/user_controller'
import { Captured } from '@/platform/captured'
import { SenderPhoto } from '@/posts/components/sender_photo'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { cardOf, SectionPencapaian } from '../components/custom_level_dialog'
import { PostLevelController } from '../controllers/post_level_controller'
import { blended } from '../models/level'

/** Tells others of something that was achieved, with its card. */
export default observer(function PostLevelPage({ arg: id }: { arg: string }) {
  const styles = useStyles()
  const c = useController(PostLevelController, id)
  // Null until the card is mounted, which is also the case while the achievement loads or when
  // there is none. Both handlers test it first, so a press without a card does nothing.
  const card = useRef<View>(null)
  // The user may be absent. The comparison with 1 then gives false, and the choice of sender is
  // left out of the page's action.
  const { user } = session()
  // The footer stays empty until `pencapaian.value` is there, since without an achievement there
  // is no card to post. The value is read inside an observer, so the button can appear once it
  // arrives.
  return (
    <Page
      title="Buat Posting"
      action={user?.is_pengurus === 1 && <Sender c={c} />}
      footer={
        c.pencapaian.value && (
          <CustomButtonPrimary label="Posting" onPressed={() => card.current && c.posting(card.current)} />
        )
      }
    >
      <PageBody>
        <View style={styles.row}>
          <SenderPhoto isKwartir={c.isKwartir} />
          <View style={styles.text}>
            <CustomTextField multiline field={c.form.fields.text} hint="Apa yang ingin kakak posting?" />
          </View>
        </View>
        <RemoteView data={c.pencapaian}>
          {(pencapaian) =>
            pencapaian ? (
              <CustomOnTap aria-label="Lihat gambar" onTap={() => card.current && c.captureImg(card.current)}>
                <Captured ref={card} style={[styles.card, blended(cardOf(pencapaian).colours)]}>
                  <SectionPencapaian isStill card={cardOf(pencapaian)} />
                </Captured>
              </CustomOnTap>
            ) : (
              <CenteredEmptyList message="Belum ada data" />
            )
          }
        </RemoteView>
      </PageBody>
    </Page>
  )
})

const Sender = observer(function Sender({ c }: { c: PostLevelController }) {
  const styles = useStyles()
  // Changes only the label, "Gudep" or "Kwartir". The code stays KWARTIR in both cases, so the
  // handler below need not know about the difference.
  const isOfUnit = session().user?.hak_edit_tingkatan === 'pangkalan'
  const items = [
    { code: 'PRIBADI', text: 'Pribadi' },
    { code: 'KWARTIR', text: isOfUnit ? 'Gudep' : 'Kwartir' },
  ]
  // The flag serves as the index: false becomes 0 and picks PRIBADI, true becomes 1 and picks
  // KWARTIR. The order of `items` must therefore stay as it is. `onChanged` goes the other way and
  // turns the code back into a flag.
  const value = items[Number(c.isKwartir)]
  return (
    <CustomDropdownOption
      items={items}
      value={value}
      onChanged={({ code }) => c.chooseSender(code === 'KWARTIR')}
      trigger={
        <View style={styles.sender}>
          <AppText variant="labelLarge" color="primary">
            {value?.text}
          </AppText>
          <Icon name="down" size={Sizes.size16} color="primary" />
        </View>
      }
    />
  )
})

const useStyles = themed(() => ({
  row: { flexDirection: 'row', gap: Sizes.size12 },
  text: { flex: 1 },
  card: { minHeight: Sizes.size500, padding: Sizes.size24, borderRadius: Sizes.radiusLarge },
  sender: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size4 },
}))
