/*
 * Shows one application in full: the member, the sections and badges, two groups of attachments
 * and a download button. RemotePage holds the page back until the controller has loaded the
 * application. The bar at the bottom gets the same remote data along with the decisions, which
 * judge for themselves whether they are offered.
 */
import { DeedBar } from '@/components/appbars/deed_bar'
import { CustomButtonAction, CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { RecordRows } from '@/components/forms/record_rows'
import { FoldedCard } from '@/components/frame/folded_card'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { MemberRow } from '@/components/lists/member_row'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import type { FileModel } from '@/models/file_model'
import { useController } from '@/state/registry'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { downloadAttachments } from '../controllers/applicant'
import { DetailVantrelGarudaController } from '../controllers/detail_vantrel_garuda_controller'

const TITLE = 'Detail Anggota'

export default function DetailVantrelGarudaPage({ arg }: PageProps<'/detail-vantrel-garuda'>) {
  // Both ids identify the controller. The status page is opened with the same arg, so it asks for
  // the controller of the same application.
  const c = useController(DetailVantrelGarudaController, arg.anggota_id, arg.id)
  // In the TKK row each badge takes a line of its own. A tingkatan of "purwa" adds " (purwa)"
  // after the name, while an empty one adds nothing, not even brackets.
  return (
    <RemotePage title={TITLE} data={c.pengajuan}>
      {(pengajuan) => (
        <Page
          title={TITLE}
          action={<CustomButtonAction label="Status" onPressed={() => Nav.to('/status-vantrel-garuda', arg)} />}
        >
          <PageBody>
            <MemberRow name={pengajuan.nama} text={pengajuan.nta_primer} photo={pengajuan.profilePic} />
            <RecordRows
              rows={[
                ['Gugus Depan', pengajuan.sekolah?.name],
                ['Golongan', pengajuan.gol_vantrel?.name],
                ['TKU', pengajuan.tku?.name],
                [
                  'TKK',
                  pengajuan.tkk
                    .map(({ name, tingkatan }) => `•  ${camelcaseTitle(name)}${tingkatan && ` (${tingkatan})`}`)
                    .join('\n'),
                ],
              ]}
            />
            <Attachments title="Lampiran Kegiatan" files={pengajuan.lampiran_kegiatan} />
            <Attachments title="Lampiran Hasta Karya" files={pengajuan.lampiran_hasta} />
            <CustomButtonOutline
              label="Unduh Data Anggota"
              icon="download"
              onPressed={() => downloadAttachments(pengajuan)}
            />
          </PageBody>
          <DeedBar data={c.pengajuan} deeds={c.decisions()} />
        </Page>
      )}
    </RemotePage>
  )
}

/**
 * The content is a function, so FoldedCard decides when it is built. An empty list gives a short
 * text in place of cards. The file's address serves as the key where an id is missing, because the
 * model allows that.
 */
const Attachments = ({ title, files }: { title: string; files: FileModel[] }) => (
  <FoldedCard
    heading={
      <AppText variant="headlineMedium" style={{ flex: 1 }}>
        {title}
      </AppText>
    }
  >
    {() =>
      files.length ? (
        files.map((file) => <AttachmentCard key={file.id ?? file.file} file={file} />)
      ) : (
        <AppText color="surface">Tidak ada lampiran</AppText>
      )
    }
  </FoldedCard>
)
