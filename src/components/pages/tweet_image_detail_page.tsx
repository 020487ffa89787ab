import { ImageViewer } from '@/components/widgets/image_viewer'

/** The pictures of a post. */
export default function TweetImageDetailPage({ arg }: { arg: (string | undefined)[] }) {
  return <ImageViewer images={arg} />
}
