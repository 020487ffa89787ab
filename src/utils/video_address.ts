/** The video in an address of YouTube, whichever form it has, or the name of the video alone. */
export const videoIdOf = (address: string) =>
  /^(?:https?:\/\/)?(?:(?:[\w-]+\.)*(?:youtu\.be|youtube(?:-nocookie)?\.com)\/(?:.*[?&]v=|(?:embed|shorts|live|v)\/)?)?([\w-]{11})(?:[?&#/]|$)/i.exec(
    address.trim(),
  )?.[1]

/** The picture that stands for a video until somebody plays it. */
export function thumbnailOf(address: string) {
  const id = videoIdOf(address)
  return id && `https://i.ytimg.com/vi/${id}/0.jpg`
}
