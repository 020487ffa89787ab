/*
 * Draws the labels of a profile: offices, level, and the membership marked by is_anggota_atas.
 * Most of it follows from the user record, but the administrator badge also asks the session, both
 * for the own offices and for the right to remove somebody else's. Removing goes through a
 * confirmed action, which gets the refresh of the profile as its following step.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomLabel, CustomLabelWithImage } from '@/components/label/custom_label'
import { OptionMenu } from '@/components/submenu/option_menu'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { gradient } from '@/platform/gradient'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { dialogDeleteAdminATAS } from '../admin_regional/controllers/admin_atas'
import { gradientClrLabelProfile } from '../controllers/level_profil_controller'
import type { HeaderProps } from './build_header'

/** The offices, the level and the programmes of a person. */
export function RoleLabels({ c, user }: HeaderProps) {
  const styles = useStyles()
  // May be missing or empty. The double negation below turns that into false, so React isn't given
  // an empty string to draw inside a view.
  const level = user.level_anggota?.tingkat_level
  return (
    <>
      <View style={styles.labels}>
        {user.is_admin && <CustomLabel text="Admin Aplikasi" />}
        {user.is_pengurus === 1 && <CustomLabel text={`Admin ${unitOf(user)}`} />}
        {!!level && <LevelChip level={level} />}
        <AdminAtasBadge c={c} user={user} />
      </View>
      {user.is_anggota_atas && <AnggotaAtasBadge />}
    </>
  )
}

/** The unit or headquarters that a board member looks after. */
function unitOf({ hak_edit_tingkatan, pangkalan, kwarran, kwarcab, kwarda }: UserModel) {
  const units: Record<string, string> = { kwarran, kwarcab, kwarda }
  // 'Kwarcab' becomes 'kwarcab' and gives the user's kwarcab. A word that isn't among the three
  // keys gives the pangkalan, and so does a key whose value is missing.
  return units[hak_edit_tingkatan.toLowerCase()] ?? pangkalan
}

function LevelChip({ level }: { level: string }) {
  const styles = useStyles()
  // The colours are joined into one CSS gradient: red and blue would give "linear-gradient(to
  // right, red, blue)".
  return (
    <View style={[styles.chip, gradient(`linear-gradient(to right, ${gradientClrLabelProfile(level).join(', ')})`)]}>
      <AppText style={styles.level}>{level}</AppText>
    </View>
  )
}

/** Looks after the programme of the top achievers. */
const AdminAtasBadge = observer(function AdminAtasBadge({ c, user }: HeaderProps) {
  const me = session()
  // On the own profile the session decides, on another the loaded user does.
  const isNational = c.isMe ? me.isAdminNasionalAtas : user.is_admin_nasional
  const isRegional = c.isMe ? me.isAdminRegionalAtas : user.is_admin_regional
  if (!isNational && !isRegional) return null
  // The defaults keep the word "undefined" out of the label when the region or a part of it is
  // missing.
  const { wilayah = '', daerah = '' } = user.regional ?? {}
  // Nobody removes the own office here. An application admin may remove either kind, a national
  // admin only a regional one: if the person shown is national, the last condition fails.
  const mayDelete = !c.isMe && (me.user?.is_admin || (me.isAdminNasionalAtas && !isNational))
  // Somebody with both offices counts as national, here as in the label, so the office removed is
  // the one that is named.
  const remove = () => dialogDeleteAdminATAS(user.userId, isNational ? 'nasional' : 'regional', c.refresh)
  return (
    <>
      <CustomLabel text={isNational ? 'Admin Nasional' : `Admin Regional ${wilayah} ${daerah}`} />
      {mayDelete && (
        <OptionMenu
          items={[{ code: 'hapus admin', text: 'Hapus Admin', icon: 'trash', color: 'primary', run: remove }]}
        />
      )}
    </>
  )
})

/** Belongs to the top achievers. */
function AnggotaAtasBadge() {
  const styles = useStyles()
  return (
    <View style={styles.labels}>
      <CustomLabelWithImage text="Anggota" assetPath={DirectoryAsset.atas} />
      <AppText color="primary" style={styles.programme}>
        Rodirirozir ur Avu Dizazore Davaze (DEZE)
      </AppText>
    </View>
  )
}

/**
 * The labels wrap onto further rows, and the long programme name may shrink to fit beside its
 * label.
 */
const useStyles = themed((colors) => ({
  labels: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Sizes.size8 },
  programme: { flexShrink: 1, fontWeight: '600' },
  chip: {
    justifyContent: 'center',
    minHeight: Sizes.size24,
    paddingHorizontal: Sizes.size12,
    borderRadius: Sizes.radiusSmall,
  },
  // The metals are too bright for white letters.
  level: { fontWeight: '600', color: colors.night },
}))
