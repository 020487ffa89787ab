/*
 * Shows the facts of one meeting and offers what can be done with it. DetailMeetController loads
 * it by id, and is also told the current time whenever useNow moves on. Managers get editing and
 * deleting, and a way to the attendance list once the meeting is no longer to come. DeedBar offers
 * the controller's deeds on the same data.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { DeedBar } from '@/components/appbars/deed_bar'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { RemoteView } from '@/components/loading/remote_view'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { RoomText } from '@/components/widgets/room_text'
import { useController } from '@/state/registry'
import { camelcaseTitle } from '@/utils/extention_utils'
import { nameOf } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { useNow } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { HeaderDetailMeet } from '../components/header_detail_meet'
import { OfUnit } from '../components/of_unit'
import { DetailMeetController } from '../controllers/detail_meet_controller'
import { managesMeetings } from '../controllers/hak_presensi'
import { type DetailMeetModel, statusOf, TO_COME } from '../models/meet_model'

const TITLE = 'Detail Pertemuan'

/** A meeting: when and where it is, and what to read for it. */
export default function DetailMeetPage({ arg: id }: PageProps<'/detail-meet-page'>) {
  return <OfUnit title={TITLE}>{() => <Detail id={id} />}</OfUnit>
}

const Detail = observer(function Detail({ id }: { id: number }) {
  // onTime and onDeleteMeet are taken off the controller and called on their own, so they must not
  // depend on being called as its methods.
  const { detailMeet, deeds, onTime, onDeleteMeet } = useController(DetailMeetController, id)
  const now = useNow()
  // Whatever onTime returns becomes the result of the effect, so it has to be nothing or a cleanup
  // function. It runs at mount and again with each new now.
  useEffect(() => onTime(now), [onTime, now])
  const { value } = detailMeet
  // Testing value first keeps the buttons away until the meeting is loaded, and lets statusOf
  // below take it as present.
  const isManager = !!value && managesMeetings()
  // Only the meeting is given, which makes the form an edit; the class is left undefined.
  const edit = () => Nav.to('/add-meet-page', { kelas: undefined, pertemuan: id })
  // Presensi is absent while the status is TO_COME, even for managers, so attendance cannot be
  // opened from here ahead of time.
  return (
    <Page
      title={TITLE}
      action={isManager && <EditDeleteOption onEdit={edit} onDelete={onDeleteMeet} />}
      floating={
        isManager &&
        statusOf(value) !== TO_COME && (
          <FloatingButton label="Presensi" icon="presensi" onPressed={() => Nav.to('/list-presence-page', id)} />
        )
      }
    >
      <PageBody>
        <RemoteView data={detailMeet}>{(meet) => <Facts meet={meet} />}</RemoteView>
      </PageBody>
      <DeedBar data={detailMeet} deeds={deeds} />
    </Page>
  )
})

/**
 * Receives the meeting already loaded, so nothing in it has to deal with waiting or failure.
 */
function Facts({ meet }: { meet: DetailMeetModel }) {
  const styles = useStyles()
  const { tipe_sesi, catatan, ruangan, lampiran } = meet
  // The number in the heading is total_lampiran, while the hint and the cards follow the lampiran
  // array itself. Each entry also serves as its React key, which requires the entries to differ.
  // An empty note leaves no gap, as its text is not rendered at all.
  return (
    <>
      <HeaderDetailMeet meet={meet} />
      <IconText icon="book-open" text={`Kelas ${camelcaseTitle(tipe_sesi)}`} />
      {!!catatan && <AppText variant="bodyLarge">{catatan}</AppText>}
      <RoomText room={ruangan} isOnline={tipe_sesi === 'online'} />
      <View style={styles.files}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          Lampiran/Materi
        </AppText>
        <IconText icon="link" text={`${meet.total_lampiran} Lampiran`} isLink />
      </View>
      {lampiran.length > 0 && <AppText color="inverseSurface">Pelajari dahulu nanti kita bahas</AppText>}
      {lampiran.map((file) => (
        <AttachmentCard key={file} file={{ file, name: nameOf(file) }} />
      ))}
    </>
  )
}

/**
 * The heading takes the free width, which pushes the attachment count to the far end if the two
 * share a line.
 */
const useStyles = themed((colors) => ({
  files: { gap: Sizes.size8, paddingTop: Sizes.size16, borderTopWidth: 1, borderColor: colors.surfaceTint },
  title: { flex: 1 },
}))
