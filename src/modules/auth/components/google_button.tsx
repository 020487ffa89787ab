/*
 * Draws the social button with the Google icon; the label falls back to "Google" when the caller
 * gives none.
 */
import { SocmedButton } from '@/components/buttons/custom_buttons'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'

export const GoogleButton = ({ label = 'Google', onPressed }: { label?: string; onPressed: () => void }) => (
  <SocmedButton label={label} icon={<CustomSvgAsset assetPath={DirectoryAsset.googleIcon} />} onPressed={onPressed} />
)
