import { ImageViewer } from '@/components/widgets/image_viewer'

/** Several pictures, and which of them is looked at first. */
export type PicturesArg = { images: (string | undefined)[]; index?: number }

/** The pictures of a post. */
export default function TweetImageDetailPage({ arg }: { arg: PicturesArg }) {
  return <ImageViewer {...arg} />
}
