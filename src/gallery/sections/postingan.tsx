/*
 * Renders sample posts of many kinds, from a short text to reposts, polls, events, news and books.
 * Each sample holds only the raw fields that make it special; Posts adds an author, a time and a
 * key, and FeedModel.fromJson turns the result into the model that Tweet draws. The samples
 * therefore follow the same parsing path as raw post data.
 */
import { View } from 'react-native'
import { Tweet } from '@/posts/components/tweet'
import { FeedModel } from '@/posts/models/feed_model'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

const hour = 3_600_000
const user = { userId: 'dewi', userName: '@dewi_anggraini', displayName: 'Dewi Anggraini' }
/**
 * Copies `user` and overrides only the handle, adding the repost lock, so `displayName` stays
 * short.
 */
const longName = { ...user, userName: '@muhammad_rizky_ramadhan_al_farizi_putra', is_repost_locked: true }
const sekolah = { id: 12, name: 'Kwarcab Kabupaten Bandung Barat' }
const pictures = (count: number) =>
  Array.from({ length: count }, (_, index) => `/api/files/foto/kemah-${index + 1}.webp`)
const words = 'Latihan gabungan hari Minggu di lapangan dekat balai desa, bawa tali dan tongkat masing-masing. '
const event = {
  title: 'Perkemahan Sabtu Minggu Gugus Depan se-Kecamatan Cisarua',
  waktu_mulai: '2027-02-06T08:00:00',
  waktu_selesai: '2027-02-07T16:00:00',
  lokasi_kegiatan: '-6.9,107.6',
  lokasi_detail: 'Bumi Perkemahan Curug Cimahi',
}
/**
 * Spread both into a post of its own and into a reposted one, so the two show the same poll.
 */
const poll = { tweetType: 'polling', title: 'Kapan latihan bersama?', description: 'x', totalPollingCount: 64 }

/**
 * `childRetwetkey` holds either the reposted post as an object or just its key as a string, as
 * with 'd'. The object for 'e' has an author but no content.
 */
const samples: Record<string, unknown>[] = [
  { description: 'Siap! 🏕️🔥' },
  { description: words.repeat(5), likeList: ['a', 'b'], imagePath: pictures(1) },
  { description: 'Sepuluh gambar, nama yang panjang', user: longName, imagePath: pictures(10) },
  { imagePath: pictures(2), description: '👨‍👩‍👧‍👦 keluarga besar #vantrel @budi https://mervosa.test/kegiatan' },
  { description: 'Setuju sekali', childRetwetkey: { key: 'a', user, description: words, imagePath: pictures(1) } },
  { childRetwetkey: { key: 'b', user, ...poll } },
  { childRetwetkey: { key: 'c', tweetType: 'kwartir_tweet', user, sekolah, description: words } },
  { description: 'Yang ini sudah dihapus', childRetwetkey: 'd' },
  { description: 'Setuju lagi', childRetwetkey: { key: 'e', user } },
  { tweetType: 'kwartir_tweet', sekolah, description: words, imagePath: pictures(3) },
  { ...poll },
  { tweetType: 'thread_forum', title: 'Simpul untuk pemula', descriptionForum: `<p>${words}</p>` },
  { ...event, tweetType: 'kegiatan', imagePath: pictures(2) },
  { ...event, tweetType: 'kegiatan_revamp', description: words, imagePath: pictures(1) },
  { tweetType: 'berita', sekolah, description: words, imagePath: pictures(1) },
  { tweetType: 'bukusaku', title: 'Buku Saku Penggalang', description: words, imagePath: pictures(1) },
]

/**
 * Posts is a function declaration and so hoisted, which lets it be named here before its
 * definition.
 */
export default { Tweet: Posts }

function Posts() {
  const styles = useStyles()
  return (
    <View style={styles.posts}>
      {samples.map((sample, index) => {
        // The age grows with the square of the index: 0 is now, 1 is an hour ago, 5 is 25 hours
        // and 15 is 225 hours, over nine days. A short list thus covers several ranges of relative
        // time.
        const createdAt = new Date(Date.now() - index ** 2 * hour).toISOString()
        // The order matters: a sample may replace the default `user`, as the long name does, while
        // `key` comes last so that it stays unique.
        const post = { user, createdAt, ...sample, key: `contoh${index}` }
        return <Tweet key={post.key} model={FeedModel.fromJson(post)} showCategory />
      })}
    </View>
  )
}

const useStyles = themed(() => ({ posts: { gap: Sizes.size24 } }))
