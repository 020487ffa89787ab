/*
 * Lists the children of a parent and lets one be chosen for the session to act for. The controller
 * holds the list, RemoteView passes the children on once they are there, and a tap goes through
 * choose, which asks for the permission before it switches. The row of the child that is active
 * now shows a mark in place of the button.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { About, useNamed } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import type { ChildUserModel } from '@/models/child_user_model'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SwitchKtaController } from '../controllers/switch_kta_controller'

export default function SwitchKtaPage() {
  const c = useController(SwitchKtaController)
  return (
    <Page title="Ganti KTA" action={<CustomButtonAction label="Tambah" icon="add" onPressed={c.openScanner} />}>
      <PageBody>
        <RemoteView data={c.children}>
          {(children) => children.map((child) => <Child key={child.userId} child={child} onChoose={c.choose} />)}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

/**
 * Taken from the controller's method, so that a change to its parameters shows here as a type
 * error.
 */
type ChildProps = { child: ChildUserModel; onChoose: SwitchKtaController['choose'] }

/**
 * An observer of its own, since the session is read in here and the page around it is none.
 */
const Child = observer(function Child({ child, onChoose }: ChildProps) {
  const styles = useStyles()
  // Shared by the row and its button. The active child's row can be tapped too: onSwitchAccount
  // then finds the same userId and only goes back.
  const choose = () => onChoose(child.userId, child.userName)
  const isActive = child.userId === session().user?.userId
  return (
    <View style={styles.row}>
      <CustomOnTap onTap={choose} style={styles.child}>
        <CustomPhotoProfileUrl photoUrl={child.profilePic} size={Sizes.size48} />
        <View style={styles.names}>
          <AppText variant="headlineMedium">{child.displayName}</AppText>
          <AppText color="inverseSurface">{child.golVantrel}</AppText>
        </View>
      </CustomOnTap>
      <About value={child.displayName}>
        {isActive ? <Active /> : <CustomButtonPrimarySmall label="Ganti" onPressed={choose} />}
      </About>
    </View>
  )
})

/**
 * A component and not plain markup within Child, because useNamed is a hook and may not be called
 * only for the rows that are active.
 */
const Active = () => (
  <View accessible role="img" aria-label={useNamed('Aktif')}>
    <Icon name="done" color="primary" />
  </View>
)

/**
 * child and names take the room that is left, which keeps the button or the mark at the end of the
 * row.
 */
const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  child: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, paddingVertical: Sizes.size12 },
  names: { flex: 1, gap: Sizes.size4 },
}))
