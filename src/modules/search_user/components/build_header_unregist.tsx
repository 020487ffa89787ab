/*
 * Draws the head of a member's profile: a banner, the photo lying partly over it, the name, rank
 * and card number, and the board if there is one. Everything comes from the one `anggota` passed
 * in; nothing is loaded here. Tapping the photo opens it on a page of its own.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { NewAbsensiModel } from '@/modules/absensi/models/new_absensi_model'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Who a member is, and on which board. */
export function BuildHeaderUnregist({ anggota }: { anggota: NewAbsensiModel }) {
  const styles = useStyles()
  const { nama, nta, golongan, profile_pic } = anggota
  const board = boardOf(anggota)
  return (
    <View style={styles.header}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.headerKwartir} />
      </View>
      <CustomOnTap
        aria-label={`Foto ${nama}`}
        onTap={() => Nav.to('/profile-image-view', { image: profile_pic, type: 'User' })}
        style={styles.photo}
      >
        <CustomPhotoProfileUrl photoUrl={profile_pic} size={Sizes.size80} borderWidth={Sizes.size4} />
      </CustomOnTap>
      <AppText role="heading" variant="headlineLarge">
        {nama}
      </AppText>
      <AppText color="inverseSurface">{golongan?.name}</AppText>
      <AppText color="inverseSurface">{nta}</AppText>
      {board && (
        <View style={styles.board}>
          <Icon name="garuda" color="primary" size={Sizes.size20} />
          <AppText variant="headlineMedium" color="primary" style={styles.name}>
            {board}
          </AppText>
        </View>
      )}
    </View>
  )
}

/**
 * Gives the name of the board a member serves on, or undefined, and then the header leaves that
 * row out. The level "-" or an `is_pengurus` other than 1 means no board. Case doesn't matter:
 * "Kwarcab" reads `above.kwarcab`, while a level outside the three named ones falls back to
 * `sekolah`. If the chosen entry is absent, `?.` gives undefined as well.
 */
function boardOf({ tingkatan, is_pengurus, sekolah, ...above }: NewAbsensiModel) {
  if (tingkatan === '-' || is_pengurus !== 1) return undefined
  const level = tingkatan.toLowerCase()
  return (level === 'kwarran' || level === 'kwarcab' || level === 'kwarda' ? above[level] : sekolah)?.name
}

/**
 * The negative top margin pulls the photo up over the lower edge of the banner. It is drawn on top
 * because it comes later in the header.
 */
const useStyles = themed(() => ({
  header: { gap: Sizes.size4 },
  picture: { height: Sizes.size120, overflow: 'hidden', borderRadius: Sizes.radiusLarge },
  photo: { alignSelf: 'flex-start', marginTop: -Sizes.size44, marginLeft: '5%' },
  board: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size6, paddingTop: Sizes.size4 },
  name: { flexShrink: 1 },
}))
