/*
 * Shows the form in which a class gets its name and its members. OfUnit hands over the unit, Start
 * waits for the data of ClassFormController, and only then does ClassForm create
 * AddClassController from what was loaded. That controller holds the name field, the paged member
 * list and the ticks, which the rows and the pinned bar share. Simpan passes everything on through
 * onPostClass.
 */
import { observer } from 'mobx-react-lite'
import { useCallback, useRef } from 'react'
import { type ScrollView, View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomSearch } from '@/components/forms/custom_search'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { TickAll, TickRow } from '@/components/forms/tick_row'
import { LeaveGuard, unsent } from '@/components/frame/leave_guard'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { ScrolledContent } from '@/components/frame/scrolled_content'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { OfUnit } from '../components/of_unit'
import { AddClassController, ClassFormController } from '../controllers/add_class_controller'
import { managesClasses } from '../controllers/hak_presensi'
import type { DetailClassModel, MemberClassModel } from '../models/class_model'

/** Makes a class of the own unit, or changes one. */
export default function AddClassPage({ arg: id }: PageProps<'/add-class-page'>) {
  // The id alone decides between changing and adding, so the manage page opens this one with
  // undefined to add a class.
  const title = id ? 'Edit Kelas' : 'Tambah Kelas'
  return (
    <OfUnit title={title} isFor={managesClasses}>
      {(unit) => <Start title={title} unit={unit} id={id} />}
    </OfUnit>
  )
}

/**
 * Kept apart from ClassForm because AddClassController is built from the loaded values and cannot
 * be made before they are there.
 */
function Start({ title, unit, id }: { title: string; unit: string; id?: number }) {
  const { start } = useController(ClassFormController, unit, id)
  return (
    <RemotePage title={title} data={start}>
      {(begun) => <ClassForm title={title} unit={unit} {...begun} />}
    </RemotePage>
  )
}

/**
 * Apart from title and unit, these are the loaded values spread in by Start. A class that is yet
 * to be made has no kelas.
 */
type Props = { title: string; unit: string; total: number; kelas?: DetailClassModel; isWhole: boolean }

const ClassForm = observer(function ClassForm({ title, unit, total, kelas, isWhole }: Props) {
  const styles = useStyles()
  // Shared by ScrollArea and ScrolledContent, so that the name field above the list knows the
  // scroll view it sits in.
  const scroll = useRef<ScrollView>(null)
  const c = useController(AddClassController, unit, total, kelas, isWhole)
  // Stays the same function as long as c does, so typing or ticking does not hand the list a new
  // row renderer.
  const row = useCallback((member: MemberClassModel) => <MemberCard c={c} member={member} />, [c])
  // A class needs at least one member: Simpan is off while count is 0. The guard gets a function,
  // so isChanged is read when it asks and not frozen at this render.
  return (
    <Page title={title} footer={<CustomButtonPrimary label="Simpan" enabled={c.count > 0} onPressed={c.onPostClass} />}>
      <LeaveGuard isNeeded={() => c.isChanged} question={unsent} />
      <ScrollArea
        ref={scroll}
        above={
          <ScrolledContent scroll={scroll} style={styles.name}>
            <CustomTextField field={c.form.fields.nama} hint="Kelas" enterKeyHint="done" />
          </ScrolledContent>
        }
        pinned={<Choice c={c} />}
      >
        <PagedListView
          list={c.members}
          row={row}
          skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
          empty={c.members.keyword ? 'Data anggota tidak ditemukan' : 'Tidak ada anggota'}
        />
      </ScrollArea>
    </Page>
  )
})

/** How many are chosen, and the search among all. */
const Choice = observer(function Choice({ c }: { c: AddClassController }) {
  const styles = useStyles()
  const { members, ticks, total, count } = c
  // With 3 of 40 chosen this reads "3/40 Anggota". During a search it is plain text without the
  // box for all, because the total covers every member while the list shows only the matches.
  const text = `${count}/${total} Anggota`
  return (
    <View style={styles.pinned}>
      <AppText role="heading" variant="headlineLarge">
        Pilih Anggota
      </AppText>
      <CustomSearch initial={members.keyword} onSubmitted={members.search} />
      {members.keyword ? <AppText>{text}</AppText> : <TickAll ticks={ticks} total={total} text={text} />}
    </View>
  )
})

/**
 * Reads no tick state itself. TickRow gets the shared ticks and the member as its row, and a tap
 * is reported to the controller with the whole member.
 */
function MemberCard({ c, member }: { c: AddClassController; member: MemberClassModel }) {
  const { nama, nta_primer, profile_pic } = member
  // The dash stands in for an empty number as well as a missing one, since the test is on
  // truthiness.
  return (
    <TickRow
      ticks={c.ticks}
      row={member}
      title={nama}
      text={nta_primer || '-'}
      photo={profile_pic}
      onTicked={() => c.onTicked(member)}
    />
  )
}

/**
 * The pinned bar has the page's background colour, so that rows scrolling beneath it do not show
 * through.
 */
const useStyles = themed((colors) => ({
  name: { paddingTop: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage },
  pinned: {
    gap: Sizes.size8,
    paddingVertical: Sizes.size12,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.background,
  },
}))
