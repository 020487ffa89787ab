/*
 * Shows a session either as a narrow card or as a full-width row; a tap on either opens the
 * session page with the session's id. Both share the title with its status dot and get their hours
 * from `hoursOf`, which is given the session and the `tanggal` passed in. Only the row also tells
 * what kinds of work the session holds.
 */
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { hoursOf, type SessionModel } from '../models/session_model'

type Props = { session: SessionModel; tanggal: Date }

/** A session in the strip of today. */
export function SessionCard({ session, tanggal }: Props) {
  const styles = useStyles()
  const { id, jenis_pelatihan } = session
  // Without `jenis_pelatihan` a single space is drawn, which keeps the line's height, so the hours
  // stand equally far below the title on cards with and without it.
  return (
    <Card onTap={() => Nav.to('/session-diklat-page', id)} style={styles.small}>
      <Title session={session} />
      <AppText color="inverseSurface" numberOfLines={1}>
        {jenis_pelatihan ? `Pelatihan ${camelcaseTitle(jenis_pelatihan)}` : ' '}
      </AppText>
      <IconText icon="clock" text={hoursOf(session, tanggal)} />
    </Card>
  )
}

/** The same in the list of a day, with what there is to do in it. */
export function SessionRow({ session, tanggal }: Props) {
  const styles = useStyles()
  const { id, is_ujian, is_tugas, is_asesmen } = session
  // The flags are independent: with `is_ujian` and `is_tugas` set, two tags appear. With none set,
  // the container is left out too, not drawn empty.
  return (
    <CustomOnTap onTap={() => Nav.to('/session-diklat-page', id)} style={styles.wide}>
      <Card>
        <Title session={session} />
        <View style={styles.line} />
        <IconText icon="clock" text={hoursOf(session, tanggal)} />
        {(is_ujian || is_tugas || is_asesmen) && (
          <View style={styles.tags}>
            {is_ujian && <Tag icon="edit" text="Ujian" />}
            {is_tugas && <Tag icon="file" text="Tugas" />}
            {is_asesmen && <Tag icon="tick-square" text="Assesment" />}
          </View>
        )}
      </Card>
    </CustomOnTap>
  )
}

/**
 * Status 0 gets no dot. Status 1 is labelled 'Berlangsung' and takes the `running` colour; any
 * other value, such as 2, is labelled 'Berakhir' and keeps the outline colour. To the eye the dot
 * speaks by colour alone, so its role and label carry the meaning to screen readers.
 */
function Title({ session: { nama, status } }: { session: SessionModel }) {
  const styles = useStyles()
  return (
    <View style={styles.title}>
      <AppText variant="headlineMedium" numberOfLines={2} style={styles.name}>
        {nama}
      </AppText>
      {status !== 0 && (
        <View
          role="img"
          aria-label={status === 1 ? 'Berlangsung' : 'Berakhir'}
          style={[styles.dot, status === 1 && styles.running]}
        />
      )}
    </View>
  )
}

function Tag({ icon, text }: { icon: 'edit' | 'file' | 'tick-square'; text: string }) {
  const styles = useStyles()
  return (
    <View style={styles.tag}>
      <Icon name={icon} size={Sizes.size16} color="inverseSurface" />
      <AppText numberOfLines={1} style={styles.word}>
        {text}
      </AppText>
    </View>
  )
}

/**
 * `running` replaces nothing but the colour of `dot`, so it has to come after it in the style
 * array. `tag` and `word` both shrink, which lets a long word be cut instead of running past the
 * edge.
 */
const useStyles = themed((colors) => ({
  wide: { width: '100%' },
  small: { width: Sizes.size240 },
  title: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  name: { flex: 1 },
  dot: { width: Sizes.size12, height: Sizes.size12, borderRadius: Sizes.size6, backgroundColor: colors.outline },
  running: { backgroundColor: colors.secondary },
  line: { height: 1, backgroundColor: colors.surfaceTint },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size16 },
  tag: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size4 },
  word: { flexShrink: 1 },
}))
