/*
 * Edits a member's biodata on three tabs that share one EditProfileVantrelController. MemberPage
 * gives the id, Loaded gets the controller for it, and RemotePage waits for `c.isi`, so that the
 * tabs can read `c.form`. The inputs are bound to the controller's own fields, and the button in
 * the footer saves the tabs together through `updateBiodata`. Schools are added from a bottom
 * sheet and removed on their card, in both cases through the controller.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { MenuRow } from '@/components/forms/menu_row'
import { Card } from '@/components/frame/card'
import { LeaveGuard, unsent } from '@/components/frame/leave_guard'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { MemberPage } from '@/members/components/member_page'
import { useController } from '@/state/registry'
import { digitsOnly } from '@/utils/input_formatters'
import { InField } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { EditProfileVantrelController, type School } from '../controllers/edit_profile_vantrel_controller'

const TITLE = 'Edit Profil'

export default function EditBiodataPage() {
  return <MemberPage title={TITLE}>{({ id }) => <Loaded id={id} />}</MemberPage>
}

/**
 * Stands between MemberPage and the form because the controller hook needs the id and may not be
 * called inside a render function.
 */
function Loaded({ id }: { id: number }) {
  const c = useController(EditProfileVantrelController, id)
  return (
    <RemotePage title={TITLE} data={c.isi}>
      {() => <EditBiodata c={c} />}
    </RemotePage>
  )
}

type Props = { c: EditProfileVantrelController }

function EditBiodata({ c }: Props) {
  // Adding or removing a school changes a list and not a field, so the guard is told of it
  // separately. It gets a function because this component is no observer: a plain value would stay
  // as it was when the page was drawn.
  return (
    <Page title={TITLE} footer={<CustomButtonPrimary label="Simpan" onPressed={c.updateBiodata} />}>
      <LeaveGuard isNeeded={() => c.hasOtherSchools} question={unsent} />
      <TabPages
        tabs={[
          { label: 'Data Diri', page: () => <FormEditDataDiri c={c} /> },
          { label: 'Pendidikan Umum', page: () => <FormEditPendidikan c={c} /> },
          { label: 'Sosial Media', page: () => <FormEditSosialMedia c={c} /> },
        ]}
      />
    </Page>
  )
}

const FormEditDataDiri = observer(function FormEditDataDiri({ c }: Props) {
  // Saving copies the reloaded values into this same form instead of putting a new one in its
  // place, so the inputs stay bound to these fields.
  const { tanggal_lantik, jalan, agama, gol_darah, no_hp, warga_negara } = c.form.fields
  return (
    <PageBody>
      <CustomDateField field={tanggal_lantik} hint="1 Januari 2000" />
      <CustomTextField field={jalan} hint="Jl. Vantrel" />
      <CustomDropdownSimple field={agama} items={c.agama} />
      <CustomDropdownSimple field={gol_darah} items={c.golDarah} />
      <CustomTextField field={no_hp} hint="08**********" inputMode="tel" />
      <CustomTextField field={warga_negara} hint="Warga Negara Indonesia" />
    </PageBody>
  )
})

/**
 * An observer, because the list is changed in the controller, by the sheet and by the remove
 * buttons, and no state here would bring about a new render.
 */
const FormEditPendidikan = observer(function FormEditPendidikan({ c }: Props) {
  return (
    <InField value={true}>
      <PageBody>
        {c.pendidikans.map((school, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same level may stand here more than once
          <SchoolFields key={index} school={school} onRemove={() => c.removePendidikan(school)} />
        ))}
        <CustomButtonOutline label="Tambah Pendidikan" icon="plus" onPressed={() => chooseLevel(c)} />
      </PageBody>
    </InField>
  )
})

/**
 * The levels come from a remote of their own, which the page does not wait for, so the sheet has
 * its own RemoteView to show them when they are there.
 */
const chooseLevel = (c: EditProfileVantrelController) =>
  showCustomBottomSheetTitle(
    (close) => (
      <RemoteView data={c.tingkatPendidikan}>
        {(levels) => (
          <View role="menu" aria-label="Tingkat Pendidikan">
            {levels.map((level) => (
              <MenuRow
                key={level.id}
                role="menuitem"
                text={level.name}
                onTap={() => {
                  // The new school takes the level's name as its label and starts with an empty
                  // name and empty years, which the person fills in on the card.
                  c.addPendidikan(level)
                  close()
                }}
              />
            ))}
          </View>
        )}
      </RemoteView>
    ),
    'Tingkat Pendidikan',
  )

/**
 * Shared by both year inputs. The numeric keyboard alone does not keep other characters out, since
 * text can also be pasted, hence the formatter beside it.
 */
const year = { inputMode: 'numeric' as const, maxLength: 4, inputFormatters: [digitsOnly] }

function SchoolFields({ school, onRemove }: { school: School; onRemove: () => void }) {
  const styles = useStyles()
  // The first `fields` is the school's Form, the second holds the fields of that form.
  const { nama_sekolah, tahun_mulai, tahun_selesai } = school.fields.fields
  // The label carries the level's name, so a screen reader can tell the remove buttons apart: for
  // "SMA" it reads "Hapus SMA".
  return (
    <Card>
      <CustomTextField field={nama_sekolah} hint={nama_sekolah.label} autoCapitalize="words" />
      <View style={styles.years}>
        <View style={styles.year}>
          <CustomTextField field={tahun_mulai} hint="Tahun Mulai" {...year} />
        </View>
        <View style={styles.year}>
          <CustomTextField field={tahun_selesai} hint="Tahun Selesai" {...year} />
        </View>
      </View>
      <CustomOnTap aria-label={`Hapus ${nama_sekolah.label}`} onTap={onRemove} style={styles.remove}>
        <AppText color="error">Hapus</AppText>
        <Icon name="trash" color="error" size={Sizes.size20} />
      </CustomOnTap>
    </Card>
  )
}

const FormEditSosialMedia = observer(function FormEditSosialMedia({ c }: Props) {
  const { facebook, twitter, linkedin, instagram } = c.form.fields
  // Account names should not get a capital first letter from the keyboard. `as const` keeps 'none'
  // a literal type; widened to string it would not fit the prop.
  const plain = { autoCapitalize: 'none' } as const
  return (
    <PageBody>
      <CustomTextField field={facebook} hint="Facebook" {...plain} />
      <CustomTextField field={twitter} hint="@username" {...plain} />
      <CustomTextField field={linkedin} hint="LinkedIn" {...plain} />
      <CustomTextField field={instagram} hint="@username" {...plain} />
    </PageBody>
  )
})

/**
 * `flex: 1` gives the two years equal halves of the row. The minimum height keeps the remove
 * button large enough for a finger, though its icon is smaller.
 */
const useStyles = themed(() => ({
  years: { flexDirection: 'row', gap: Sizes.size16 },
  year: { flex: 1 },
  remove: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: Sizes.size8, minHeight: 44 },
}))
