/*
 * Shows one participant's files for a task and lets the mark be given or changed. The route brings
 * the session id and the row that was tapped. `WithSession` comes first, then `Assignment` looks
 * the person up in the controller of that session, and saving goes back through the same
 * controller. What the screen offers depends on `nilai` and on whether there is a
 * `pengumpulan_id`.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { useController } from '@/state/registry'
import { rowIn } from '@/state/seen'
import { nameOf } from '@/utils/file_names'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { Late } from '../components/late'
import { showMarkSheet } from '../components/mark_sheet'
import { isLeading, WithSession } from '../components/with_session'
import { AssignmentDetailController } from '../controllers/assignment_detail_controller'
import { momentLineOf } from '../models/session_model'

const TITLE = 'Detail Tugas'

/** What one participant has handed in, and its mark. */
export default function AssignmentUserDetailPage({ arg }: PageProps<'/assignment-user-detail-page'>) {
  return (
    <WithSession id={arg.sesi} title={TITLE} isFor={isLeading}>
      {() => <Assignment arg={arg} />}
    </WithSession>
  )
}

/**
 * An observer, so that it renders again when the observable data it reads from the controller
 * changes.
 */
const Assignment = observer(function Assignment({ arg }: PageProps<'/assignment-user-detail-page'>) {
  const styles = useStyles()
  const c = useController(AssignmentDetailController, arg.sesi)
  // The row from the route is as old as the tap that opened the page. The controller's own is
  // preferred, and the old one only fills in when `find` has none.
  const person = c.find(arg.person) ?? arg.person
  const { nama, kontingen, tanggal_pengumpulan, is_late, nilai, lampiran, pengumpulan_id } = person
  // Marking needs the id of what was handed in. Without it `mark` is undefined, and both buttons
  // that depend on it stay away.
  const mark =
    pengumpulan_id === undefined
      ? undefined
      : () =>
          showMarkSheet({
            value: nilai,
            about: rowIn(c.people.list, person, 'lampiran', 'nilai'),
            save: (value) => c.updateScoreAssignment(person, pengumpulan_id, value),
            message: 'Nilai Disimpan',
          })
  // 0 stands for not yet marked: then the footer offers "Beri Nilai" and there is no section for
  // the mark. With 80 the footer is empty, and the section shows 80 with "Ubah" beside it.
  return (
    <Page
      title={TITLE}
      footer={nilai === 0 && mark && <CustomButtonPrimary label="Beri Nilai" icon="edit" onPressed={mark} />}
    >
      <PageBody>
        <Card>
          <AppText role="heading" variant="headlineLarge">
            {nama}
          </AppText>
          <AppText color="inverseSurface">{kontingen}</AppText>
          <View style={styles.row}>
            <View style={styles.text}>
              <IconText icon="calendar" text={`Dikumpulkan : ${momentLineOf(tanggal_pengumpulan)}`} />
            </View>
            {is_late && <Late />}
          </View>
        </Card>
        {nilai !== 0 && (
          <Section
            title="Nilai Tugas"
            action={mark && <CustomButtonAction label="Ubah" icon="edit" onPressed={mark} />}
          >
            <AppText color="primary" style={styles.mark}>
              {nilai}
            </AppText>
          </Section>
        )}
        <Section title="Lampiran">
          {!lampiran.length && <AppText color="inverseSurface">Tidak ada lampiran</AppText>}
          {lampiran.map((file) => (
            <AttachmentCard key={file} file={{ name: nameOf(file), file }} />
          ))}
        </Section>
      </PageBody>
    </Page>
  )
})

/**
 * `flex: 1` gives the date the width that is left, so a long one wraps instead of pushing `Late`
 * out of the row.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  text: { flex: 1 },
  mark: { fontSize: Sizes.size24, fontWeight: '700' },
}))
