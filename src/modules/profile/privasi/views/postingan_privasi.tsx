/*
 * Shows a switch for each entry of `locks`, set from the signed-in person's record. A change goes
 * to onChangePostPrivacy, which shows and sends it. If the person has no privacy choices yet, even
 * a post lock counts as the first one, and the controller then closes the profile sections before
 * it sends the lock.
 */
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { session } from '@/controllers/user_controller'
import type { PostLock } from '@/services/repository/user_repository'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { PostPrivacyItem } from '../components/post_privacy_item'
import { PrivasiController } from '../controllers/privasi_controller'

/**
 * The first item is the field read from the user, the React key and the name sent to the back end,
 * so it can't be renamed here alone. On means restricted: with is_komentar_locked true the switch
 * is on and comments are off.
 */
const locks: [PostLock, title: string, subtitle: string][] = [
  ['is_profile_feed_locked', 'Akun Privasi', 'Hanya pengikutmu yang bisa melihat postinganmu'],
  ['is_total_like_locked', 'Sembunyikan Jumlah Suka', 'Jumlah suka di postingan akan disembunyikan'],
  ['is_repost_locked', 'Nonaktifkan Repost', 'Postinganmu tidak bisa direpost oleh orang lain'],
  ['is_komentar_locked', 'Nonaktifkan Komentar', 'Postinganmu tidak bisa dikomentari oleh orang lain'],
]

export default function PostinganPrivasi() {
  const c = useController(PrivasiController)
  return (
    <Page title="Postingan">
      <PageBody>
        <RemoteView data={session().profile} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
          {(user) => (
            <View>
              {locks.map(([lock, title, subtitle]) => (
                <PostPrivacyItem
                  key={lock}
                  title={title}
                  subtitle={subtitle}
                  isOn={user[lock]}
                  onChanged={(isOn) => c.onChangePostPrivacy(lock, isOn)}
                />
              ))}
            </View>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}
