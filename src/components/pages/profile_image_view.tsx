import type { ImageType } from '@/components/widgets/custom_image_network'
import { ImageViewer } from '@/components/widgets/image_viewer'

export type ProfileImageArg = { image?: string; type: ImageType }

/** One picture: a photo, an attachment, or a file that has just been picked. */
export default function ProfileImageView({ arg }: { arg: ProfileImageArg }) {
  return <ImageViewer images={[arg.image ?? '']} imageType={arg.type} />
}
