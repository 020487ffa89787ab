import { observer } from 'mobx-react-lite'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import { Sizes } from '@/utils/sizes'

/** Of whom a post will come from: the person, or the headquarters or unit. */
export const SenderPhoto = observer(({ isKwartir }: { isKwartir: boolean }) => (
  <CustomPhotoProfileUrl
    photoUrl={isKwartir ? undefined : session().user?.profilePic}
    size={Sizes.size40}
    isOrganisation={isKwartir}
  />
))
