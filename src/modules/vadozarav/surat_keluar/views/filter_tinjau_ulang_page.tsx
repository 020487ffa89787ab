/*
 * Lets somebody with the right to send choose the units that get a letter, and saves that choice.
 * Two controllers work on the same number: one supplies the letter and with it the rights, the
 * other holds the choice and sends it.
 */
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { DitujukanFields } from '../components/ditujukan_fields'
import { DetailSuratKeluarController, rightsTo } from '../controllers/detail_surat_keluar_controller'
import { DitujukanController } from '../controllers/ditujukan_controller'

const TITLE = 'Filter'

/** Sends a letter to units. */
export default function FilterTinjauUlangPage({ arg }: { arg: string }) {
  return <PageFor title={TITLE}>{() => <Filter id={arg} />}</PageFor>
}

function Filter({ id }: { id: string }) {
  const { surat } = useController(DetailSuratKeluarController, id)
  const c = useController(DitujukanController, id)
  // False means that the letter does not go to Dolvek, so the chosen units decide. Two Kwarda and
  // one Kwarcab make three, and it is sent; with none, saving goes on only for those who may
  // finish the letter, after a confirmation.
  return (
    <RemotePage title={TITLE} data={surat}>
      {(letter) =>
        rightsTo(letter).maySend ? (
          <Page
            title={TITLE}
            action={<CustomButtonAction label="Simpan" onPressed={() => c.onSaveDitujukan(letter, false, Nav.back)} />}
          >
            <PageBody>
              <DitujukanFields c={c} />
            </PageBody>
          </Page>
        ) : (
          <DenyAccessPage />
        )
      }
    </RemotePage>
  )
}
