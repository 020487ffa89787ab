/** What somebody is writing. */
export enum ComposeTypeTweet {
  Tweet,
  Retweet,
  Command,
  EditTweet,
}
