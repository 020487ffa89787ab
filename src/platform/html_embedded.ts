/** Stands for a video, or another part of a page that plays. */
const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="180"><rect width="320" height="180" fill-opacity=".4"/><path d="M135 60l60 30-60 30z" fill="white"/></svg>`
const PICTURE = `data:image/svg+xml,${encodeURIComponent(drawing)}`

/** What an article plays does not run while somebody writes in it, and is there again in what they have written. */
export class Embedded {
  private readonly parts: string[] = []

  cover(html: string) {
    const { body } = new DOMParser().parseFromString(html, 'text/html')
    const parts = body.querySelectorAll('iframe, video, audio, embed, object, oembed')
    for (const part of parts) {
      const picture = Object.assign(document.createElement('img'), { alt: 'Video', src: PICTURE })
      picture.dataset.embedded = `${this.parts.push(part.outerHTML) - 1}`
      part.replaceWith(picture)
    }
    return parts.length ? body.innerHTML : html
  }

  uncover = (html: string) =>
    html.replace(/<img\b[^>]* data-embedded="(\d+)"[^>]*>/g, (_, index) => this.parts[Number(index)] ?? '')
}
