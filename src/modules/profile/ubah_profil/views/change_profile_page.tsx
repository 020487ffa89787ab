/*
 * Draws the form in which the viewers change their own photo and name. The page waits for the
 * session's profile, and the inner component then takes a controller and binds its two fields to
 * the picture and the text field. What is picked or typed lives in those fields until the button
 * in the footer submits them.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { Icon } from '@/components/media/icon'
import { CustomUploadImageIcon } from '@/components/upload/custom_upload_image_icon'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { withoutEmoji } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ChangeProfileController } from '../controllers/change_profile_controller'

/**
 * The form is a component of its own, drawn through the function, so that its controller is not
 * asked for by this outer page. That controller copies the name once, in its constructor, and
 * would keep an empty one if it were made before the user is there.
 */
export default function ChangeProfilePage() {
  return (
    <RemotePage title="Ubah Profil" data={session().profile}>
      {() => <ChangeProfile />}
    </RemotePage>
  )
}

const ChangeProfile = observer(function ChangeProfile() {
  const styles = useStyles()
  const c = useController(ChangeProfileController)
  // A picked file's `uri` comes before the stored picture, so the new photo shows before it is
  // saved. Without a pick, `foto.value` is undefined and the session's picture stays.
  const { nama, foto } = c.form.fields
  return (
    <Page title="Ubah Profil" footer={<CustomButtonPrimary label="Simpan" onPressed={c.submitButton} />}>
      <PageBody>
        <View style={styles.photo}>
          <CustomPhotoProfileUrl
            photoUrl={foto.value?.uri ?? session().user?.profilePic}
            size={Sizes.size120}
            borderWidth={Sizes.size2}
            borderColor="surfaceTint"
          />
          <View style={styles.camera}>
            <CustomUploadImageIcon
              onPicked={foto.set}
              trigger={
                <View style={styles.circle}>
                  <Icon name="camera" color="pureWhite" />
                </View>
              }
            />
          </View>
        </View>
        <CustomTextField field={nama} autoCapitalize="none" autoComplete="name" inputFormatters={[withoutEmoji]} />
      </PageBody>
    </Page>
  )
})

/**
 * The radius of 22 is half of 44, which makes the button round. The `A6` is appended as the alpha
 * of a hex colour, 166 of 255 or about 65%, so the photo shines through.
 */
const useStyles = themed((colors) => ({
  photo: { alignSelf: 'center', marginVertical: Sizes.size16 },
  camera: { position: 'absolute', right: -4, bottom: -4 },
  circle: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 22,
    borderColor: colors.background,
    backgroundColor: `${colors.black}A6`,
  },
}))
