/*
 * Opens one of two dialogs and hands back the label of the button that was pressed. A right answer
 * can only lead on, so it offers 'Lanjut' alone; a wrong one lets the member choose between going
 * on and trying again.
 */
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { DialogCard } from '@/components/dialogs/dialog_card'
import { DirectoryAsset } from '@/constants/directory_asset'
import { openDialog } from '@/utils/overlay'

/**
 * SubMateriController compares these exact words: 'Lanjut' moves to the next item, 'Ulangi' stays
 * and empties the choices of matching items.
 */
type Answer = 'Lanjut' | 'Ulangi'

/** Says whether an answer was right, and asks what to do about a wrong one. */
export const showVerdict = (isRight: boolean) =>
  openDialog<Answer>((close) =>
    isRight ? (
      <DialogCard
        image={DirectoryAsset.success}
        title="Jawaban Tepat"
        buttons={<CustomButtonPrimary label="Selanjutnya" onPressed={() => close('Lanjut')} />}
      />
    ) : (
      <DialogCard
        image={DirectoryAsset.close}
        title="Ups! Jawaban Anda Hampir Tepat"
        subTitle={'Ada jawaban Anda yang kurang tepat, \ncoba kembali dengan jawaban yang tepat'}
        buttons={
          <>
            <CustomButtonOutline label="Lanjut" onPressed={() => close('Lanjut')} />
            <CustomButtonPrimary label="Ulangi" onPressed={() => close('Ulangi')} />
          </>
        }
      />
    ),
  )
