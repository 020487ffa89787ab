/*
 * Rotates through a fixed set of welcome captions, with a row of dots to jump between them.
 * Carousel keeps track of which caption is shown; it passes that index and a function for changing
 * it to the dots, and each caption to the child function for drawing. This component holds no
 * position of its own.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Carousel } from '@/components/widgets/carousel'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed, useTheme } from '@/utils/theme'

const SHOWN = 4000

/**
 * Each title is also the React key and the spoken name of its dot, so titles must differ. The dots
 * are made from this same list, so a new entry brings its own.
 */
const captions = [
  {
    title: 'Salam Vantrel',
    description:
      'Mervosa Dolvek adalah platform organisasi vantrel untuk sarana komunikasi seluruh insan vantrel dalam satu genggaman',
  },
  {
    title: 'Data Valid & Terintegrasi',
    description:
      'Jutaan anggota vantrel sudah siap menggunakan Mervosa Dolvek dengan data keanggotaan yang valid dan terintegrasi',
  },
  {
    title: 'Ayo Gabung',
    description: 'Daftar dengan menggunakan akun google dan scan kartu tanda anggota vantrel Anda',
  },
]
export function CaptionCarousel() {
  const styles = useStyles()
  // Later styles win in the dot's list. In the dark theme light replaces the primary colour with
  // white, and in either theme shown lifts the opacity from 0.4 to 0.9. Entries that come out
  // false are ignored by React Native.
  const { isDark } = useTheme()
  return (
    <Carousel
      items={captions}
      every={SHOWN}
      dots={(shown, show) => (
        <View style={styles.dots}>
          {captions.map(({ title }, index) => (
            <CustomOnTap
              key={title}
              aria-label={title}
              aria-selected={index === shown}
              onTap={() => show(index)}
              style={styles.place}
            >
              <View style={[styles.dot, isDark && styles.light, index === shown && styles.shown]} />
            </CustomOnTap>
          ))}
        </View>
      )}
    >
      {({ title, description }) => (
        <View style={styles.caption}>
          <AppText role="heading" style={styles.title}>
            {title}
          </AppText>
          <AppText variant="bodyLarge" color="inverseSurface" style={styles.description}>
            {description}
          </AppText>
        </View>
      )}
    </Carousel>
  )
}

/**
 * The dot is 8 wide and its radius of 4 makes it round, but the tap area is place, at 44 by 44.
 * Shrinking place to the size of the dot would make it hard to hit with a finger.
 */
const useStyles = themed((colors) => ({
  caption: { flex: 1, justifyContent: 'center', gap: Sizes.size8, paddingHorizontal: Sizes.size30 },
  title: { fontSize: FontSize.size22, fontWeight: '700', textAlign: 'center' },
  description: { lineHeight: Sizes.size22, textAlign: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', paddingTop: Sizes.size8 },
  place: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, opacity: 0.4, backgroundColor: colors.primary },
  light: { backgroundColor: colors.white },
  shown: { opacity: 0.9 },
}))
