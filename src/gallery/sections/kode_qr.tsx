/*
 * Draws three QR codes that differ in text and size: a link, a code with a logo passed as its
 * child, and a four-letter text at the smallest size.
 */
import { QrCode } from '@/components/media/qr_code'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'

export default {
  QrCode: () => (
    <>
      <QrCode text="https://mervosa.test/kta/000000101" size={Sizes.size200} />
      <QrCode text="VCR-2027-000431-88A2" size={Sizes.size280}>
        <AssetPicture assetPath={DirectoryAsset.logoAppDefault} fit="contain" />
      </QrCode>
      <QrCode text="budi" size={Sizes.size44} />
    </>
  ),
}
