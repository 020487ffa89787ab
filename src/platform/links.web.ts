/** Any other kind, such as a script, would run as a part of this page. */
const kinds = ['http:', 'https:', 'mailto:', 'tel:', 'sms:']

export async function openLink(address: string) {
  const { protocol } = new URL(address)
  // A picked file goes to whoever reads it by way of the downloads.
  if (protocol === 'blob:') return Object.assign(document.createElement('a'), { href: address, download: '' }).click()
  if (!kinds.includes(protocol)) throw new Error(`${address} is not opened`)
  window.open(address, '_blank', 'noopener')
}
