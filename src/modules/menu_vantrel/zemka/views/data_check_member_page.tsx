/*
 * Shows one proposal in three steps, personal data, attachments and requirements, and lets an
 * entitled admin give a verdict after the last. DataCheckMemberController, taken with the id from
 * the route, holds the proposal, the ticks and the note, while the step itself is local state. The
 * primary button moves forward and on the last step opens the Verifikasi sheet, which sends the
 * verdict through c.onSendFeedback. Opened without isCheck, the page stops after the attachments.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { saveAs } from '@/components/dialogs/save_as'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { TickRow } from '@/components/forms/tick_row'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { useController } from '@/state/registry'
import { Part } from '@/utils/place'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { Atau } from '../components/atau'
import { ForAdmins } from '../components/for_admins'
import { LampiranData, MemberHeading, PersonalData } from '../components/member_data'
import { DataCheckMemberController } from '../controllers/data_check_member_controller'

type Props = PageProps<'/data-chech-member'>

/** A proposal, to be read or to be decided on. */
export default function DataCheckMemberPage({ arg }: Props) {
  const title = arg.isCheck ? 'Cek Data Anggota' : 'Detail Anggota'
  return <ForAdmins title={title}>{() => <Proposal arg={arg} title={title} />}</ForAdmins>
}

const Proposal = observer(function Proposal({ arg: { id, isCheck }, title }: Props & { title: string }) {
  const c = useController(DataCheckMemberController, id)
  const [part, setPart] = useState(0)
  // Both are needed: the route must ask for a check and the controller must allow a verdict. If
  // either is false, step 0 still offers 'Selanjutnya', but step 1 shows just 'Kembali', so step 2
  // cannot be reached from there.
  const mayVerify = isCheck && c.mayVerify
  const next = () => (part < 2 ? setPart(part + 1) : verifikasi(c))
  // The key on PageBody mounts a new body for each step, so state kept inside one does not carry
  // over to the next.
  return (
    <RemotePage title={title} data={c.pengajuan}>
      {(data) => (
        <Part name={part}>
          <Page
            title={title}
            action={<CustomButtonAction label="PDF" icon="download" onPressed={() => saveAs('pdf', c.generatePDF)} />}
            footer={
              <>
                {part > 0 && (
                  <View style={{ flex: 1 }}>
                    <CustomButtonOutline label="Kembali" onPressed={() => setPart(part - 1)} />
                  </View>
                )}
                {(mayVerify || part === 0) && (
                  <View style={{ flex: 1 }}>
                    <CustomButtonPrimary label="Selanjutnya" icon="next" onPressed={next} />
                  </View>
                )}
              </>
            }
          >
            <PageBody key={part}>
              <MemberHeading data={data} />
              {part === 0 && <PersonalData data={data} />}
              {part === 1 && <LampiranData data={data} />}
              {part === 2 && <SyaratCheckSection c={c} />}
            </PageBody>
          </Page>
        </Part>
      )}
    </RemotePage>
  )
})

/** What the award takes, to be ticked off. */
const SyaratCheckSection = observer(function SyaratCheckSection({ c }: { c: DataCheckMemberController }) {
  // A proposal without an award, or an award without requirements, gives an empty list, and the
  // heading then says there is nothing to tick.
  const syarat = c.pengajuan.value?.penghargaan?.tm_data_syarat_penghargaan ?? []
  const [title, text] = syarat.length
    ? ['Syarat Tanda Penghargaan', 'Pilih atau centang syarat dibawah untuk menandai syarat pengajuan sudah terpenuhi']
    : ['Tidak Ada Syarat Tanda Penghargaan', 'Anda bisa langsung menyetujui pengajuan ini']
  // The ticks live in c.syarat because this section is unmounted when the user steps back; kept
  // here, they would be lost. When c.mayVerify is false, the text says the proposal is decided,
  // whatever the list holds.
  return (
    <>
      <View style={{ gap: Sizes.size8 }}>
        <AppText role="heading" variant="headlineLarge">
          {title}
        </AppText>
        <AppText color="inverseSurface">{c.mayVerify ? text : 'Pengajuan ini sudah diputuskan'}</AppText>
      </View>
      {syarat.map((item) => (
        <TickRow key={item.id} ticks={c.syarat} row={item} title={item.description} />
      ))}
    </>
  )
})

const verifikasi = (c: DataCheckMemberController) =>
  showCustomBottomSheetTitle((close) => <Verifikasi c={c} onClose={close} />, 'Verifikasi')

/** The verdict. It stays open until that has arrived. */
const Verifikasi = observer(function Verifikasi({ c, onClose }: { c: DataCheckMemberController; onClose: () => void }) {
  // Curried, so send('rejected') just builds the press handler. Taking the type from
  // onSendFeedback lets the compiler refuse a verdict the controller does not accept.
  const send = (verdict: Parameters<typeof c.onSendFeedback>[0]) => () => c.onSendFeedback(verdict, onClose)
  // A proposal already at 'need_pertimbangan' is not offered that verdict again. The status is
  // spelt with an underscore and the verdict with a hyphen, so the two strings cannot be
  // interchanged.
  return (
    <>
      <CustomTextField multiline field={c.form.fields.catatan} hint="Isi disini..." />
      <View style={{ flexDirection: 'row', gap: Sizes.size16 }}>
        <CustomButtonPrimary isRed label="Tolak" onPressed={send('rejected')} />
        <CustomButtonPrimary color="secondary" label="Setujui" onPressed={send('approved')} />
      </View>
      {c.pengajuan.value?.status !== 'need_pertimbangan' && (
        <>
          <Atau />
          <CustomButtonPrimary color="tertiary" label="Perlu Pertimbangan" onPressed={send('need-pertimbangan')} />
        </>
      )}
    </>
  )
})
