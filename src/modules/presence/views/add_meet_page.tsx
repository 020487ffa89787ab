/*
 * Shows the form for a meeting and sends it through AddMeetController. The argument carries kelas
 * when a meeting is added and pertemuan when one is changed, and the controller is given both. Its
 * form is awaited by RemotePage, so the fields are drawn only once their starting values are
 * there. Room switches between a place and a link and carries the typed text across.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField, CustomTimeField } from '@/components/forms/custom_date_field'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { OfUnit } from '../components/of_unit'
import { AddMeetController } from '../controllers/add_meet_controller'
import { managesMeetings } from '../controllers/hak_presensi'

/**
 * Room compares against these ids literally, so an id renamed here alone would leave neither the
 * room nor the link field on screen.
 */
const types = [
  { id: 'offline', name: 'Offline' },
  { id: 'online', name: 'Online' },
]

/** Plans a meeting of a class, or changes one. */
export default function AddMeetPage({ arg }: PageProps<'/add-meet-page'>) {
  // The presence of pertemuan is what makes this an edit; it sets the title here and the button
  // label in MeetForm.
  const title = arg.pertemuan ? 'Edit Pertemuan' : 'Tambah Pertemuan'
  return (
    <OfUnit title={title} isFor={managesMeetings}>
      {() => <MeetForm title={title} {...arg} />}
    </OfUnit>
  )
}

/**
 * Derived from the route's own argument, so a change to what the page is opened with reaches the
 * form by type.
 */
type Props = PageProps<'/add-meet-page'>['arg'] & { title: string }

function MeetForm({ title, kelas, pertemuan }: Props) {
  const styles = useStyles()
  const c = useController(AddMeetController, kelas, pertemuan)
  // Date counts months from 0, so the days on offer run from 1 January 1971 to 1 January 2100. The
  // number of files is unlimited; only the size is capped, by maxSizeKb.
  return (
    <RemotePage title={title} data={c.form}>
      {({ fields }) => (
        <Page
          title={title}
          footer={<CustomButtonPrimary label={pertemuan ? 'Simpan' : 'Tambah'} onPressed={c.onPostMeet} />}
        >
          <PageBody>
            <CustomTextField field={fields.judul} hint="Nama" />
            <Room fields={fields} />
            <CustomTextField multiline field={fields.catatan} hint="Catatan" />
            <CustomDateField
              field={fields.tanggal}
              hint="Pilih"
              start={new Date(1971, 0, 1)}
              end={new Date(2100, 0, 1)}
            />
            <View style={styles.hours}>
              <View style={styles.hour}>
                <CustomTimeField field={fields.mulai} hint="Pilih" />
              </View>
              <View style={styles.hour}>
                <CustomTimeField field={fields.selesai} hint="Pilih" />
              </View>
            </View>
            <FileSlotsField field={fields.lampiran} max={Number.POSITIVE_INFINITY} maxSizeKb={2000} />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
}

/**
 * The form has no value until it has loaded, hence NonNullable before its fields can be named.
 */
type Fields = NonNullable<AddMeetController['form']['value']>['fields']

/** What was typed for one kind of meeting stays when the other is chosen. */
const Room = observer(function Room({ fields: { tipe, ruang, tautan } }: { fields: Fields }) {
  // Relies on tipe already holding the new choice when it runs. With "Aula" typed for offline,
  // choosing online copies it from ruang into tautan, and going back copies tautan into ruang. Run
  // before the change, it would copy the other way and overwrite the typed text with the hidden
  // field.
  const carryOver = () => {
    if (tipe.value === 'online') tautan.value = ruang.value
    else ruang.value = tautan.value
  }
  // Only the field of the chosen kind is mounted; its counterpart keeps a value in the form
  // without being shown.
  return (
    <>
      <CustomRadioField field={tipe} choices={types} onChanged={carryOver} />
      {tipe.value === 'offline' && <CustomTextField field={ruang} hint="Ruang" />}
      {tipe.value === 'online' && (
        <CustomTextField field={tautan} hint="http://" inputMode="url" autoCapitalize="none" />
      )}
    </>
  )
})

/**
 * Equal flex gives the start and end times half of the row each.
 */
const useStyles = themed(() => ({
  hours: { flexDirection: 'row', gap: Sizes.size16 },
  hour: { flex: 1 },
}))
