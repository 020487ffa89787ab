/*
 * Draws one application in the reviewers' list, with a download menu if there is a form and a
 * coloured verdict if there is one to show. Tapping the row opens the detail page. The verdict
 * depends on the viewer as well as on the status, so two reviewers can see the same application
 * differently. downloadForm is shared with the detail page, which gives the file the same name in
 * both places.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { StatusLabel } from '@/components/label/custom_progress_label'
import { MemberRow } from '@/components/lists/member_row'
import { OptionMenu } from '@/components/submenu/option_menu'
import { session } from '@/controllers/user_controller'
import { downloadFile } from '@/services/repository/download'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { isNationalReviewer } from '../controllers/atas_approval_controller'
import { isNone, type UserAtasModel } from '../models/atas_model'

/**
 * For the name 'Ani' the file is called 'Formulir-DEZE-Ani', with the type passed separately.
 * Without a name it ends in the hyphen.
 */
export const downloadForm = (address: string, nama = '') => downloadFile(address, `Formulir-DEZE-${nama}`, 'pdf')

export const ItemUserAtas = observer(function ItemUserAtas({ item }: { item: UserAtasModel }) {
  const styles = useStyles()
  const { id, nama, kwarda, gol_vantrel, status, url_download_data: form } = item
  return (
    <MemberRow
      name={nama}
      text={kwarda ?? '-'}
      onTap={() => Nav.to('/formulir-approval-atas-page', `${id}`)}
      end={
        <View style={styles.end}>
          {form && !isNone(form) && (
            <OptionMenu
              items={[
                {
                  text: 'Unduh Form',
                  code: 'download form atas',
                  icon: 'download',
                  color: 'primary',
                  run: () => downloadForm(form, nama),
                },
              ]}
            />
          )}
          <Verdict status={status} />
        </View>
      }
    >
      <AppText color="surface" numberOfLines={1}>
        {gol_vantrel}
      </AppText>
      <AppText variant="headlineMedium" color="primary">
        Lihat Detail
      </AppText>
    </MemberRow>
  )
})

/** Regional reviewers see what has been decided at all, national ones what their own step has brought. */
const Verdict = observer(function Verdict({ status = '-' }: { status?: string }) {
  // The status is matched by the words in it, and case matters. A regional admin sees a verdict
  // once the text no longer contains 'Dibuat'; a national reviewer needs 'Admin Nasional' in it.
  // So 'Disetujui Admin Regional' would give the first a label and the second none, unless that
  // viewer holds both roles.
  const isDecided =
    !isNone(status) &&
    ((session().isAdminRegionalAtas && !status.includes('Dibuat')) ||
      (isNationalReviewer() && status.includes('Admin Nasional')))
  if (!isDecided) return null
  // Past the check above there are just two outcomes: a status without the word 'Disetujui' is
  // shown as 'Ditolak'. A new wording for approval must therefore keep that word.
  return status.includes('Disetujui') ? (
    <StatusLabel text="Disetujui" color="white" fill="primary" />
  ) : (
    <StatusLabel text="Ditolak" color="white" fill="error" />
  )
})

const useStyles = themed(() => ({ end: { alignItems: 'flex-end', gap: Sizes.size16 } }))
