/*
 * Shows the picture components with one, several and no images. The good pictures are drawn in
 * code as SVG, so they need no network, and their numbers tell which one is in view. In the
 * carousel the current index comes back through `dots`, which passes it to `PageDots`, while the
 * child function draws each image. The last sample uses addresses instead, for pictures that fail
 * or keep loading.
 */
import { View } from 'react-native'
import { Carousel } from '@/components/widgets/carousel'
import { CustomImageNetwork, type ImageType } from '@/components/widgets/custom_image_network'
import { CustomMultipleImage } from '@/components/widgets/custom_multiple_image'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { OpenablePicture } from '@/components/widgets/openable_picture'
import { PageDots } from '@/components/widgets/page_dots'
import { Sizes } from '@/utils/sizes'

/**
 * Encoding is needed because the colours begin with `#`, which would otherwise start a fragment
 * and cut the picture short. The sign is centred on x = 200, half of 400; y = 190 is its baseline,
 * below the middle at 150 because digits rise from it.
 */
const draw = (colour: string, sign: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"><rect width="400" height="300" fill="${colour}"/><text x="200" y="190" font-size="120" text-anchor="middle" fill="#fff">${sign}</text></svg>`,
  )}`
/**
 * Made once and shared by the samples, so the same numbers recur in each of them.
 */
const images = [draw('#7B5EA7', '1'), draw('#2E8B57', '2'), draw('#C96A2B', '3')]
/**
 * Typed, so that a name outside `ImageType` does not compile. Each is also used as a key.
 */
const kinds: ImageType[] = ['User', 'Kwartir', 'HeaderKwartir', 'Kegiatan', 'Default']
/**
 * `as const` keeps 'row' and 'wrap' as literal types; widened to `string`, they would not fit a
 * style.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 12 } as const

export default {
  // Two with a photo, the second of them with a border, and two without, where the last is marked
  // as an organisation.
  CustomPhotoProfileUrl: () => (
    <View style={row}>
      <CustomPhotoProfileUrl photoUrl={images[0]} size={Sizes.size60} />
      <CustomPhotoProfileUrl photoUrl={images[1]} size={Sizes.size60} borderWidth={3} borderColor="primary" />
      <CustomPhotoProfileUrl size={Sizes.size60} />
      <CustomPhotoProfileUrl size={Sizes.size60} isOrganisation />
    </View>
  ),
  // Covers three images with and without the dot indicator, then a single one, then none.
  // `slice(1, 2)` takes only the picture numbered 2.
  CustomMultipleImage: () => (
    <>
      <CustomMultipleImage images={images} width={Sizes.size350} height={Sizes.size200} />
      <CustomMultipleImage images={images} width={Sizes.size350} height={Sizes.size200} isDotIndicator />
      <CustomMultipleImage images={images.slice(1, 2)} width={Sizes.size350} height={Sizes.size100} />
      <CustomMultipleImage images={[]} width={Sizes.size350} height={Sizes.size200} />
    </>
  ),
  'Carousel, PageDots': () => (
    <View style={{ marginHorizontal: -Sizes.paddingHorizontalPage }}>
      <Carousel
        items={images}
        share={0.8}
        every={3000}
        dots={(index) => (
          <View style={{ paddingTop: Sizes.size8 }}>
            <PageDots count={images.length} index={index} />
          </View>
        )}
      >
        {(image) => <CustomImageNetwork imageUrl={image} height={Sizes.size170} />}
      </Carousel>
    </View>
  ),
  // The style sets the height alone, so the width is left to the layout.
  OpenablePicture: () => <OpenablePicture imageUrl={images[0]} style={{ height: Sizes.size110 }} />,
  /** Broken pictures of each kind, and one that takes long. */
  CustomImageNetwork: () => (
    <View style={row}>
      {kinds.map((kind) => (
        <CustomImageNetwork
          key={kind}
          imageUrl="/rusak.png"
          imageType={kind}
          width={Sizes.size110}
          height={Sizes.size80}
        />
      ))}
      <CustomImageNetwork imageUrl="http://10.255.255.1/lama.png" width={Sizes.size110} height={Sizes.size80} />
    </View>
  ),
}
