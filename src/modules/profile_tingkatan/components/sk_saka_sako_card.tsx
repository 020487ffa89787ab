/*
 * Fetches the decree of one unit and shows it as an attachment, or a line of text when there is no
 * file. A small controller, found by the id of the unit, holds the remote value that RemoteView
 * draws from. The attachment is named after the stored name or, where that is missing or empty,
 * after the file itself.
 */
import { observer } from 'mobx-react-lite'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { useController } from '@/state/registry'
import { Remote } from '@/state/remote'
import { nameOf } from '@/utils/file_names'
import { Sizes } from '@/utils/sizes'
import { ProfileTingkatanRepository } from '../services/profile_tingkatan_repository'

class SkPengurusController {
  /**
   * The loader is an arrow function so that the id is read when it is called, not while the field
   * is being set up.
   */
  readonly skPengurus = new Remote(() => new ProfileTingkatanRepository().getSkPengurus(this.id))
  constructor(private readonly id: string) {}
}

/** The decree by which the board of a specialised unit holds its office. */
export const SkSakaSakoCard = observer(function SkSakaSakoCard({ idSekolah }: { idSekolah: string }) {
  const { skPengurus } = useController(SkPengurusController, idSekolah)
  return (
    <RemoteView isPart data={skPengurus} skeleton={<Skeleton count={1} block={{ height: Sizes.size100 }} />}>
      {(sk) => (
        <Section title="SK Pengurus">
          {sk.file ? (
            <AttachmentCard file={{ ...sk, name: nameOf(sk.name || sk.file) }} />
          ) : (
            <AppText color="surface">Belum ada SK Pengurus</AppText>
          )}
        </Section>
      )}
    </RemoteView>
  )
})
