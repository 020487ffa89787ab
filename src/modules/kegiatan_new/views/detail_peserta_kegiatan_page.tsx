/*
 * Shows one participant's answers, picked from the same loaded list that the participants page
 * uses, so there is no request of its own for a single person. For organisers it adds a button
 * that opens the answers for editing.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { MemberRow } from '@/components/lists/member_row'
import type { UserModel } from '@/models/user_model'
import { useController } from '@/state/registry'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Nav } from '@/utils/navigation'
import { openMember } from '@/utils/open_member'
import { idOf, PesertaKegiatanController } from '../controllers/peserta_kegiatan_controller'

type Props = { arg: { feedKey: string; userId: string }; isRekap: boolean }

/** What a participant has answered. */
export default observer(function DetailPesertaKegiatanPage({ arg, isRekap }: Props) {
  const { semua } = useController(PesertaKegiatanController, arg.feedKey)
  const title = isRekap ? 'Profil' : 'Detail Formulir Peserta'
  // Loads the list again after the form is left; without that this page would go on showing the
  // old answers.
  const edit = () => Nav.to('/ikuti-kegiatan-form', arg).then(semua.reload)
  return (
    <RemotePage title={title} data={semua}>
      {(all) => {
        // The key comes from idOf: somebody with no userId and the id 42 is found under '42'.
        const peserta = all.find((one) => idOf(one) === arg.userId)
        // The edit button needs a real userId, not just a match: FormulirController compares
        // userId itself and would not find a participant known only by the member id.
        return (
          <Page
            title={title}
            action={isRekap && peserta?.userId && <CustomButtonAction label="Ubah" icon="edit" onPressed={edit} />}
          >
            <PageBody>
              {peserta ? <Jawaban peserta={peserta} /> : <CenteredEmptyList message="Peserta tidak ditemukan" />}
            </PageBody>
          </Page>
        )
      }}
    </RemotePage>
  )
})

/**
 * A participant without stored answers gets the message and no rows. Only null or undefined turns
 * into a dash, so an answer of 0 still reads 0.
 */
const Jawaban = ({ peserta: { displayName, userName, userId, profilePic, formulir = {} } }: { peserta: UserModel }) => (
  <>
    <MemberRow name={displayName} text={userName || '-'} photo={profilePic} onTap={() => openMember({ userId })} />
    {!Object.keys(formulir).length && <CenteredEmptyList message="Tidak ada jawaban formulir" />}
    <RecordRows
      rows={Object.entries(formulir).map(([question, answer]) => [
        camelcaseTitle(question),
        camelcaseTitle(`${answer ?? '-'}`),
      ])}
    />
  </>
)
