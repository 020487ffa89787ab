import { CustomButtonOutline, CustomButtonPrimary } from './custom_buttons'

type Props = {
  /** Not on the first step. */
  isBack: boolean
  isLast: boolean
  onNext: () => void
  onBack: () => void
  /** Without it the last step cannot be sent yet. */
  onSubmit?: () => void
  isDisableNext?: boolean
  submitLabel?: string
}

/** The buttons at the foot of a wizard. */
export function BottomNextBack(props: Props) {
  const { isBack, isLast, onNext, onBack, onSubmit, isDisableNext = false, submitLabel = 'Ajukan' } = props
  return (
    <>
      {isBack && <CustomButtonOutline isWay label="Kembali" onPressed={onBack} />}
      {isLast ? (
        <CustomButtonPrimary label={submitLabel} enabled={!!onSubmit} onPressed={onSubmit} />
      ) : (
        <CustomButtonPrimary
          label="Selanjutnya"
          icon={isBack ? undefined : 'next'}
          enabled={!isDisableNext}
          onPressed={onNext}
        />
      )}
    </>
  )
}
