/*
 * Lets those who run a session record who is present: by ticking people one by one, ticking all at
 * once, showing a QR code or scanning cards. One controller per session holds the people and their
 * counts, and the rows and the checkbox for all both act through it. The QR and scan pages are
 * separate routes, so the list is loaded again after them.
 */
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Tick } from '@/components/forms/tick_row'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { PeoplePage } from '../components/people_page'
import { SessionHead } from '../components/session_head'
import { isLeading, WithSession } from '../components/with_session'
import { PresenceDetailController } from '../controllers/presence_detail_controller'
import type { PresenceListUserModel } from '../models/participant_model'
import type { DetailSessionModel } from '../models/session_model'

const TITLE = 'Presensi'

/** Who is present in a session, for those who run it. */
export default function PresenceDetailPage({ arg: id }: PageProps<'/presence-detail-page'>) {
  return (
    <WithSession id={id} title={TITLE} isFor={isLeading}>
      {(session) => <Presence session={session} />}
    </WithSession>
  )
}

type Props = { c: PresenceDetailController }

function Presence({ session }: { session: DetailSessionModel }) {
  const { id } = session
  const c = useController(PresenceDetailController, id)
  // Depends on the controller, which belongs to one session, so the list keeps its row function
  // between renders.
  const row = useCallback((peserta: PresenceListUserModel) => <Participant c={c} peserta={peserta} />, [c])
  // Both ways of recording pass through here, so neither can skip the reload. It waits for the
  // promise from Nav.to, and a rejected one would leave the list as it was.
  const record = async (page: '/create-qr-page' | '/scan-presence-page') => {
    await Nav.to(page, id)
    // Whoever was recorded meanwhile may stand anywhere in what has been loaded.
    c.people.list.reload()
  }
  return (
    <PeoplePage
      title={TITLE}
      action={<CustomButtonAction label="Buat QR" icon="qr-code" onPressed={() => record('/create-qr-page')} />}
      floating={<FloatingButton label="Pindai Kartu" icon="qr-code" onPressed={() => record('/scan-presence-page')} />}
      above={<SessionHead session={session} />}
      people={c.people}
      end={<All c={c} />}
      row={row}
    />
  )
}

/** Under a search it would also change those who are out of sight, and right after one the counts are still its own. */
const All = observer(function All({ c: { people, isAllPresent, presenceAll } }: Props) {
  // The checkbox is also left out while the counts are missing and when total_peserta is 0, since
  // there would be nobody to mark.
  const { keyword, isKnown } = people.list
  if (keyword || !isKnown || !people.counts?.total_peserta) return null
  // The same presenceAll runs whether or not the box is ticked; the state shown comes from
  // isAllPresent and is not kept here.
  return (
    <CustomOnTap role="checkbox" aria-checked={isAllPresent} aria-label="Semua hadir" onTap={presenceAll} hitSlop={10}>
      <Icon name={isAllPresent ? 'ticked' : 'unticked'} color={isAllPresent ? 'primary' : 'surface'} />
    </CustomOnTap>
  )
})

function Participant({ c, peserta }: Props & { peserta: PresenceListUserModel }) {
  // Only status 1 counts as present, and any other value shows an empty tick. The tap passes the
  // whole record, with the status as it is shown now.
  const { nama, kontingen, status } = peserta
  return (
    <Tick title={nama} text={kontingen} isTicked={status === 1} onTap={() => c.presenceMember(peserta)}>
      <CustomPhotoProfileUrl size={Sizes.size44} />
    </Tick>
  )
}
