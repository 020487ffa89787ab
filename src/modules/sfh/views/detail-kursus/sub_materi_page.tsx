/*
 * Takes a member through the items of a module. The outer page loads the module for its name, then
 * `Soal` follows `kini`, the current item of `SubMateriController`. The type of the item picks the
 * component that draws it, and that component gets the controller along with the item. The footer
 * steps back with `funcBack` and forward with `uploadJawaban`; when `kini` changes, the observers
 * draw the next item.
 */
import { observer } from 'mobx-react-lite'
import { type ComponentType, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { useController } from '@/state/registry'
import { useAnnouncedChange } from '@/utils/announced'
import { Part } from '@/utils/place'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { BottomlessAppBarTranslate } from '../../components/bottomless_app_bar_translate'
import { useNamaKursus } from '../../components/nama_kursus'
import {
  AssesmentSection,
  MultipeSelectSection,
  PgSection,
  type SoalProps,
  TrueFalseSection,
} from '../../components/soal/choices'
import { MixMatchSection, SelectMatchingOptionSection } from '../../components/soal/matching'
import { FlipCardSection, VideoSection, VoiceRecorderSection } from '../../components/soal/reading'
import { SoalHeaderSub } from '../../components/soal/soal_header_sub'
import { DetailModulController } from '../../controllers/detail_modul_controller'
import { SubMateriController } from '../../controllers/sub_materi_controller'
import { isSoal } from '../../models/jenis_soal'
import type { Materi } from '../../models/materi_model'

/**
 * The keys are the values of `type_soal` as the data spells them, so they must match letter for
 * letter. "matching" and "mix-match" share one component.
 */
const sections: Record<string, ComponentType<SoalProps>> = {
  pg: PgSection,
  'multiple-select': MultipeSelectSection,
  'true-false': TrueFalseSection,
  assesment: AssesmentSection,
  matching: MixMatchSection,
  'mix-match': MixMatchSection,
  'select-matching': SelectMatchingOptionSection,
  'article-video': VideoSection,
  'voice-recorder': VoiceRecorderSection,
  'flip-card': FlipCardSection,
}

type Props = PageProps<'/sub-materi-page'>

/** The items of a module, one at a time. */
export default function SubMateriPage({ arg }: Props) {
  // `Soal` is made inside the function given to `RemotePage`, so its own controller is looked up
  // only when the module has arrived.
  const { detailMateri } = useController(DetailModulController, arg.modulId)
  return <RemotePage data={detailMateri}>{({ nama_modul }) => <Soal arg={arg} modul={nama_modul} />}</RemotePage>
}

const Soal = observer(function Soal({ arg, modul }: Props & { modul: string }) {
  // The page is told of each step, and goes on with what was chosen before.
  const [{ kursusId, modulId, materiId, subMateriId }] = useState(arg)
  // These ids come from the first `arg`, since `useState` is used without its setter. The key of
  // the controller therefore stays the same while the page is mounted, even when a step changes
  // the route argument.
  const c = useController(SubMateriController, kursusId, modulId, materiId, subMateriId)
  const title = useNamaKursus(kursusId)
  const { kini } = c
  // For the second of five items titled "A" this announces "Soal 2 dari 5. A". It stands above the
  // early return because hooks have to run in the same order on every render.
  useAnnouncedChange(kini && `${placeOf(kini)}. ${kini.soal.judul}`)
  const appBar = <BottomlessAppBarTranslate title={title} subtitle={modul} />
  if (!kini) {
    return (
      <Page appBar={appBar}>
        <CenteredEmptyList message="Tidak ada data" />
      </Page>
    )
  }
  const { soal } = kini
  // Materi 4 with item 7 gives "4/7". As the `key` of the body it makes React build a fresh one
  // for each item, so no local state of one question carries over to the next. Both ids are needed
  // to tell items apart if an item id occurs under two materi.
  const nama = `${kini.materi.id}/${soal.id}`
  // A type without an entry still gets `SoalHeaderSub` instead of failing to render.
  const Section = sections[soal.type_soal] ?? SoalHeaderSub
  return (
    <Part name={nama}>
      <Page appBar={appBar} footer={<Footer c={c} />}>
        <PageBody key={nama}>
          <Section c={c} soal={soal} />
        </PageBody>
      </Page>
    </Part>
  )
})

/**
 * `nomor` is printed as it is, so it has to count from 1. The total is that of the current materi,
 * not of the whole module.
 */
const placeOf = ({ nomor, materi }: { nomor: number; materi: Materi }) =>
  `Soal ${nomor} dari ${materi.sub_materi.length}`

/**
 * The save button and the next arrow call the same `uploadJawaban`, so going forward also passes
 * through the upload. Items that `isSoal` turns down have the arrow alone. On the first item the
 * back arrow is marked as disabled and also loses its handler.
 */
const Footer = observer(function Footer({ c }: { c: SubMateriController }) {
  const styles = useStyles()
  // `funcBack` and `uploadJawaban` are taken off the controller here and called without it, so
  // they must not depend on being called as methods.
  const { kini, isFirst, funcBack, uploadJawaban } = c
  // The footer observes the controller by itself, so it checks for a missing item although the
  // page draws it only when there is one.
  if (!kini) return null
  const { materi, soal } = kini
  return (
    <View style={styles.footer}>
      {isSoal(soal.type_soal) && <CustomButtonPrimary label="Simpan Jawaban" onPressed={uploadJawaban} />}
      <View style={styles.row}>
        <IconButton
          icon="back"
          color={isFirst ? 'outline' : 'onSurface'}
          label="Soal sebelumnya"
          aria-disabled={isFirst}
          onTap={isFirst ? undefined : funcBack}
        />
        <View style={styles.place}>
          <AppText variant="headlineMedium">{placeOf(kini)}</AppText>
          <AppText color="inverseSurface" numberOfLines={1}>
            {materi.nama}
          </AppText>
        </View>
        <IconButton icon="next" label="Soal berikutnya" onTap={uploadJawaban} />
      </View>
    </View>
  )
})

const useStyles = themed(() => ({
  footer: { flex: 1, gap: Sizes.size8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  place: { flex: 1, alignItems: 'center' },
}))
