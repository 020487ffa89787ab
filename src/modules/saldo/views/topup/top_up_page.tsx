/*
 * Lets a person pick one of the offered amounts or type another. The page holds no state of its
 * own: tiles and field both write to TopUpController, which clears the one when the other is used.
 * The button follows `canSubmit`, so it is enabled only for an amount within the limits.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { CurrencyInputFormatter, digitsOnly } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { currencyFormatter } from '@/utils/utility'
import { listNominal, TopUpController } from '../../controllers/top_up_controller'

/**
 * Eight digits are just enough for the highest amount allowed, 20000000. Larger ones up to
 * 99999999 can still be typed, but `canSubmit` refuses them. It has to run after `digitsOnly`,
 * because it counts characters: "20.000.000" has ten and would be cut to "20.000.0". The formatter
 * that comes last then puts the currency format back.
 */
const eightDigits = (text: string) => text.slice(0, 8)

/** Money for the wallet: how much. */
export default observer(function TopUpPage() {
  const styles = useStyles()
  const c = useController(TopUpController)
  return (
    <Page
      title="Top Up"
      footer={<CustomButtonPrimary label="Lanjut" enabled={c.canSubmit} onPressed={c.submitButton} />}
    >
      <PageBody>
        <AppText role="heading" variant="headlineLarge">
          Pilih Nominal Top Up
        </AppText>
        <View role="radiogroup" aria-label="Pilih Nominal Top Up" style={styles.grid}>
          {listNominal.map((nominal) => (
            <RadioTopUp
              key={nominal}
              label={currencyFormatter(nominal)}
              isChosen={c.chosen === nominal}
              onTap={() => c.onChooseRadio(nominal)}
            />
          ))}
        </View>
        <CustomTextField
          field={c.form.fields.nominal}
          isRequired={false}
          hint="Minimal Rp10.000"
          inputMode="numeric"
          returnKeyType="done"
          inputFormatters={[CurrencyInputFormatter, digitsOnly, eightDigits, CurrencyInputFormatter]}
          onChanged={c.onInputField}
        />
      </PageBody>
    </Page>
  )
})

/**
 * Whether a tile is chosen is decided by the page, which compares its amount with `c.chosen`. That
 * is 0 while an amount is typed, so no tile is marked then.
 */
function RadioTopUp({ label, isChosen, onTap }: { label: string; isChosen: boolean; onTap: () => void }) {
  const styles = useStyles()
  return (
    <View style={styles.cell}>
      <CustomOnTap role="radio" aria-checked={isChosen} onTap={onTap} style={[styles.tile, isChosen && styles.chosen]}>
        <AppText color={isChosen ? 'white' : 'inverseSurface'} style={styles.label}>
          {label}
        </AppText>
      </CustomOnTap>
    </View>
  )
}

/**
 * Three cells fill a row, so the six amounts make two rows. The space between columns is padding
 * inside the cells, because a column gap on top of three thirds would exceed the full width and
 * wrap the third cell. The negative margin takes back the outer padding, so the tiles line up with
 * the rest of the page.
 */
const useStyles = themed((colors) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size12, marginHorizontal: -Sizes.size6 },
  cell: { width: `${100 / 3}%`, paddingHorizontal: Sizes.size6 },
  tile: {
    minHeight: Sizes.size56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.radiusMedium,
    backgroundColor: colors.secondaryContainer,
  },
  chosen: { backgroundColor: colors.primary },
  label: { fontWeight: '700', textAlign: 'center' },
}))
