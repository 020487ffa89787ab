import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { RecordRows } from '@/components/forms/record_rows'
import { MemberRow } from '@/components/member_row'
import { Page, PageBody } from '@/components/page'
import { RemotePage } from '@/components/remote_page'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Nav } from '@/utils/navigation'
import { openMember } from '@/utils/open_member'
import { useController } from '@/utils/registry'
import { DetailPesertaController } from '../controllers/peserta_kegiatan_controller'

type Props = { arg: { feedKey: string; userId: string }; isRekap: boolean }

/** What a participant has answered. */
export default observer(function DetailPesertaKegiatanPage({ arg, isRekap }: Props) {
  const { peserta } = useController(DetailPesertaController, arg.feedKey, arg.userId)
  const title = isRekap ? 'Profil' : 'Detail Formulir Peserta'
  const edit = () => Nav.to('/ikuti-kegiatan-form', arg).then(peserta.reload)
  return (
    <RemotePage title={title} data={peserta}>
      {({ displayName, userName, userId, profilePic, formulir = {} }) => (
        <Page title={title} action={isRekap && <CustomButtonAction label="Ubah" icon="edit" onPressed={edit} />}>
          <PageBody>
            <MemberRow
              name={displayName}
              text={userName || '-'}
              photo={profilePic}
              onTap={() => openMember({ userId })}
            />
            <RecordRows
              rows={Object.entries(formulir).map(([question, answer]) => [
                camelcaseTitle(question),
                camelcaseTitle(`${answer}`),
              ])}
            />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})
