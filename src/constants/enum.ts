/** The kind of account that registers and signs in. */
export enum TypeUser {
  User = 'User',
  Parent = 'Parent',
}

/** What the people on the shared user list have in common. */
export enum TypeListUser {
  Mute = 'Mute',
  Followers = 'Followers',
  Following = 'Following',
  Block = 'Block',
  Like = 'Like',
  View = 'View',
  Repost = 'Repost',
  Message = 'Message',
  MessageParent = 'MessageParent',
  User = 'User',
  Kegiatan = 'Kegiatan',
  KegiatanRevamp = 'KegiatanRevamp',
  PollingList = 'PollingList',
}

/** Who files a top-achiever application. */
export enum AtasType {
  ADMIN = 'ADMIN',
  INDEPENDENT = 'INDEPENDENT',
}
