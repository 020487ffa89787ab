/*
 * Holds the parts of an event's page that depend on its post: joining and leaving, the buttons of
 * organisers, the plan of a national event, and the reactions. IkutKegiatan and PostKegiatan both
 * ask for IkutKegiatanController by feed_key. Session and clock decide which buttons stand.
 * TombolPengelola is drawn from two places, whose conditions exclude each other: at once for those
 * whom isPengelola accepts, or by Tombol for those whom only the post reveals as organisers.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomFormView2 } from '@/components/forms/custom_form_view'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { session } from '@/controllers/user_controller'
import { AbsensiKegiatanController } from '@/modules/kegiatan_new/controllers/absensi_kegiatan_controller'
import { PostSection } from '@/posts/components/post_section'
import { FeedDetailController } from '@/posts/controllers/feed_detail_controller'
import { useController } from '@/state/registry'
import { getTimeNow } from '@/utils/clock'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { useNow } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'
import { isPengelola } from '../controllers/hak_kelola'
import { IkutKegiatanController } from '../controllers/ikut_kegiatan_controller'
import type { KegiatanModel } from '../models/kegiatan_model'
import { RuangGiat } from './ruang_giat'

type Props = { kegiatan: KegiatanModel }

/** What its post knows of an activity: whether it can be joined, who runs it, and how a national one is planned. */
export const IkutKegiatan = observer(function IkutKegiatan({ kegiatan }: Props) {
  const c = useController(IkutKegiatanController, kegiatan.feed_key)
  // Two pieces are needed: the post itself from here, and then c.post, which RemoteView waits for
  // before it draws the join button.
  const { post, detail } = useController(FeedDetailController, kegiatan.feed_key)
  // What stands below does not move away under a finger.
  const isOpen = !session().isGuest && !!kegiatan.tanggal_mulai && kegiatan.tanggal_mulai > getTimeNow()
  // Room is kept only where a join button can be expected: for somebody signed in, while the start
  // still lies ahead. In other cases this is false and nothing is drawn.
  const skeleton = isOpen && <Skeleton count={1} block={{ height: Sizes.size50 }} />
  // While the post is missing, the skeleton gives way as soon as there is an error or the value is
  // null, since no button will follow then. The rows of uraian appear only when penyelenggara_name
  // is exactly Nasional.
  return (
    <>
      {isPengelola(kegiatan) && <TombolPengelola c={c} kegiatan={kegiatan} />}
      {/* The back end wants to know whose post it is. */}
      {!post ? (
        !detail.error && detail.value !== null && skeleton
      ) : (
        <RemoteView isPart data={c.post} skeleton={skeleton}>
          {(post) => (
            <>
              <Tombol c={c} kegiatan={kegiatan} />
              {post.penyelenggara_name === 'Nasional' &&
                uraian.map(([label, key]) => <CustomFormView2 key={key} label={label} value={post[key]} />)}
            </>
          )}
        </RemoteView>
      )}
    </>
  )
})

/** Its reactions and comments, and how many take part. */
export const PostKegiatan = observer(function PostKegiatan({ kegiatan }: Props) {
  const { feed_key } = kegiatan
  const { post } = useController(IkutKegiatanController, feed_key)
  // One permission check stands before both targets: managers come to the recap of participants,
  // others to the plain list.
  const openPeserta = () =>
    PermissionsMenuUtils.definePermissions('get-kegiatan-detil', () =>
      Nav.to(isPengelola(kegiatan) ? '/list-rekap-peserta' : '/kegiatan-user-list', feed_key),
    )
  return <PostSection postKey={feed_key} attendeeFeed={post.value} onTapAttendees={openPeserta} />
})

type TombolProps = Props & { c: IkutKegiatanController }

const Tombol = observer(function Tombol({ c, kegiatan }: TombolProps) {
  const { user, isGuest } = session()
  // Draws again as time passes, so that the join button goes when the event begins even if nothing
  // else changes.
  useNow()
  if (!user || isGuest) return null
  const { id } = kegiatan
  // Joining and leaving share one button, which disappears once the event has begun. The programme
  // needs both an id and participation. The last condition leaves out those whom isPengelola
  // accepts, because IkutKegiatan has already drawn the same buttons for them and they would
  // appear twice.
  return (
    <>
      {!c.isBegun(kegiatan) && (
        <CustomButtonPrimary
          label={c.isDiikuti ? 'Berhenti Mengikuti' : 'Ikuti Kegiatan'}
          enabled={!c.isEnded(kegiatan)}
          onPressed={() => (c.isDiikuti ? c.berhenti() : c.ikuti(kegiatan))}
        />
      )}
      {!!id && c.isDiikuti && <RuangGiat id={id} />}
      {c.isPelaksana && !isPengelola(kegiatan) && <TombolPengelola c={c} kegiatan={kegiatan} />}
    </>
  )
})

/** Most organisers are known before the post is here: at the gate nobody waits for it. */
const TombolPengelola = observer(function TombolPengelola({ c, kegiatan }: TombolProps) {
  useNow()
  const { id, feed_key } = kegiatan
  // Realisasi asks for more than its neighbours: an id, an event that has ended, and isPengelola.
  // An organiser known only through isPelaksana therefore gets attendance and the list of
  // participants, but not this button.
  return (
    <>
      <TombolAbsensi feedKey={feed_key} />
      <CustomButtonOutline label="Daftar Peserta" onPressed={() => Nav.to('/peserta-kegiatan-list', feed_key)} />
      {!!id && c.isEnded(kegiatan) && isPengelola(kegiatan) && (
        <CustomButtonOutline label="Realisasi" onPressed={() => Nav.to('/realisasi-kegiatan', id)} />
      )}
    </>
  )
})

/** Cards that wait on this phone are not forgotten. */
const TombolAbsensi = observer(function TombolAbsensi({ feedKey }: { feedKey: string }) {
  // The number of cards held for this event decides the label: with 3 it reads "3 kartu belum
  // terkirim", with 0 the usual text. The button opens the same page in both cases.
  const { length } = useController(AbsensiKegiatanController, feedKey).anggota.cards
  return (
    <CustomButtonPrimary
      label={length ? `${length} kartu belum terkirim` : 'Absensi Kegiatan'}
      onPressed={() => Nav.to('/absen-kegiatan', feedKey)}
    />
  )
})

/**
 * Pairs of a label and the field of the post that it names, in the order shown. With as const the
 * field names stay literals, so post[key] is checked by type. Each name is also the React key of
 * its row and must occur once.
 */
const uraian = [
  ['Peserta', 'peserta'],
  ['Perlengkapan', 'perlengkapan'],
  ['Sarana Prasarana', 'sarana_prasarana'],
  ['Anggaran', 'anggaran'],
  ['Output', 'output'],
  ['Outcomes', 'outcomes'],
  ['Benefit', 'benefit'],
  ['Impact', 'impact'],
  ['Evaluasi', 'evaluasi'],
] as const
