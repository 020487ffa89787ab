export { explore } from '@/modules/explore/controllers/explore_controller'
export { default as ExplorePage } from '@/modules/explore/views/explore_page'
export { default as FeedPage, startFeed } from '@/modules/feed/views/feed_page'
