/*
 * Turns the prepared news texts into items with a picture, a category and a post. Each item draws
 * its author from the accounts of officers, and its title and picture serve the post as well.
 */
import type { Berita, World } from '../world'
import type { Random } from './random'
import { picture } from './texts'
import { news } from './titled'

/**
 * The id of a category is its position counted from 1, so reordering the names changes the ids.
 */
const categories = ['Nasional', 'Kwarda', 'Kwarcab', 'Kwarran', 'sekolah', 'SakaSako', 'e-bulletin', 'Iklan']

/** News, each with the post that carries it into the feed. Advertisements stay out of it. */
export function createBerita(world: World, random: Random): Berita[] {
  const officers = world.accounts.filter(({ member }) => member?.isPengurus)
  return news.map(({ title, text, about, category, urlApp }, index) => {
    const author = random.pick(officers)
    const thumbnail = picture(about, 300 + index)
    const post = world.newPost({
      key: `berita${index + 1}`,
      tweetType: 'berita',
      author,
      body: author.member?.body,
      createdAt: world.startedAt - (index * 31 + 2) * 3_600_000,
      description: title,
      images: [thumbnail],
      detail: { title },
    })
    // Bars split the text into paragraphs: "a|b" gives two, and the bars vanish. Every third item
    // is a headline, and so is each one from index 12 on.
    return {
      id: index + 1,
      post,
      title,
      details: text.replace(/[^|]+/g, '<p>$&</p>').replaceAll('|', ''),
      thumbnail,
      categories: [{ id: categories.indexOf(category) + 1, name: category }],
      isHeadline: index % 3 === 0 || index > 11,
      urlApp,
    }
  })
}
