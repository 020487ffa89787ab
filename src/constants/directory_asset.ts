const icon = (file: string) => `assets/icons/${file}`
const image = (file: string) => `assets/images/${file}`

/** The files that come with the app. */
export const DirectoryAsset = {
  // Features in menus
  menuAll: icon('menu-all.svg'),
  menuAbsensi: icon('menu-absensi.svg'),
  menuAtas: icon('menu-atas.svg'),
  menuBukuSaku: icon('menu-buku-saku.svg'),
  menuDataPotensi: icon('menu-data-potensi.svg'),
  menuBuletin: icon('menu-ebuletin.svg'),
  menuEdiklat: icon('menu-ediklat.svg'),
  menuElearning: icon('menu-elearning.svg'),
  menuEmail: icon('menu-email.svg'),
  menuEvent: icon('menu-event.svg'),
  menuForum: icon('menu-forum.svg'),
  menuFriend: icon('menu-friend.svg'),
  menuGames: icon('menu-mini-games.svg'),
  menuGudep: icon('menu-gudep.svg'),
  menuKaryaBakti: icon('menu-karya-bakti.svg'),
  menuKwarcab: icon('menu-kwarcab.svg'),
  menuKwarda: icon('menu-kwarda.svg'),
  menuDolvek: icon('menu-dolvek.svg'),
  menuKwartir: icon('menu-kwartir.svg'),
  menuNews: icon('menu-news.svg'),
  menuPanduan: icon('menu-panduan.svg'),
  menuPencapaian: icon('menu-pencapaian.svg'),
  menuPenghargaan: icon('menu-penghargaan.svg'),
  menuPolling: icon('menu-polling.svg'),
  menuVantrelGaruda: icon('menu-vantrel-garuda.svg'),
  menuRekomendasiSoal: icon('menu-rekomendasi-soal.svg'),
  menuSakaSako: icon('menu-saka-sako.svg'),
  menuSfh: icon('menu-sfh.svg'),
  categories: icon('categories.svg'),

  // Results and dialogs
  close: icon('close-red.svg'),
  success: icon('success-green.svg'),
  infoSuccess: icon('success.svg'),
  infoFailed: icon('failed.svg'),
  infoYellow: icon('info-yellow.svg'),
  confirm: icon('confirm.svg'),
  closeBulk: icon('close-bulk.svg'),
  closeSquare: icon('close-square.svg'),
  tickSquare: icon('tick-square.svg'),
  timeSquare: icon('time-square.svg'),

  // Posts
  likeSvg: icon('like.svg'),
  likeSolidSvg: icon('like-solid.svg'),
  commentSvg: icon('comment.svg'),
  repostSvg: icon('repost.svg'),
  shareSvg: icon('share.svg'),
  eye: icon('eye.svg'),
  person: icon('person.svg'),

  // Controls
  search: icon('search.svg'),
  filter: icon('filter.svg'),
  sort: icon('sort.svg'),
  refresh: icon('refresh.svg'),
  key: icon('key.svg'),
  image: icon('image.svg'),
  add: icon('add.svg'),
  copy: icon('copy.svg'),
  copyOutline: icon('copy-outline.svg'),
  link: icon('link.svg'),
  launch: icon('launch.svg'),
  scan: icon('scan.svg'),
  percent: icon('percent.svg'),
  plus1: icon('plus_1.svg'),
  post: icon('post.svg'),
  logout: icon('logout_bold.svg'),

  // Brands
  googleIcon: icon('google-logo.svg'),
  appleIcon: icon('apple.svg'),
  mail: icon('mail.svg'),
  facebook: icon('brand-facebook.svg'),
  instagram: icon('ig_light.svg'),
  whatsapp: icon('whatsapp.svg'),
  feed: icon('Feed.svg'),

  // Letters, notifications and proposals
  mailIn: icon('mail-in.svg'),
  mailOut: icon('mail-out.svg'),
  mailNota: icon('mail-note.svg'),
  mailDisposisi: icon('mail-disposisi.svg'),
  mailTanggapan: icon('mail-tanggapan.svg'),
  beritaIn: icon('berita-in.svg'),
  lencana: icon('lencana.svg'),
  pengajuanIcon: icon('pengajuan.svg'),

  // Achievements, awards and games
  garuda: icon('garuda.svg'),
  medalIcon: icon('medal.svg'),
  medali: icon('medali.svg'),
  trophy: icon('trophy.svg'),
  atas: icon('atas.svg'),
  defaultPencapaian: icon('default-pencapaian.svg'),
  star: icon('star.png'),
  scout: icon('scout.svg'),
  scoutSquare: icon('scout-square.svg'),
  sfhLogo: icon('sfh_logo.svg'),

  // Places of a partner venue
  park: icon('park.svg'),
  mosque: icon('mosque.svg'),
  toilet: icon('toilet.svg'),
  resto: icon('resto.svg'),
  atm: icon('atm.svg'),

  // Organisations, attendance, wallet and cards
  building: icon('building.svg'),
  structure: icon('structure.svg'),
  kwartir: icon('default-kwartir.svg'),
  presensi: icon('presensi.svg'),
  bookOpen: icon('book-open.svg'),
  topUp: icon('top-up.svg'),
  ktaTembrak: icon('kta.svg'),

  // Logos and start screens
  logoAppDefault: image('logo-default.png'),
  logoAppDark: image('logo-dark.png'),
  logoSplashDefault: image('logo-splash-default.png'),
  logoSplashDark: image('logo-splash-dark.png'),
  welcome: image('splash-bg.png'),
  welcome2: image('onboarding-bg.png'),

  // Defaults and empty states
  defaultUser: image('defaullt-user.svg'),
  defaultImageLanscape: image('default-lanscape.svg'),
  emptyImage: image('empty-image.png'),
  emptyImage2: image('empty-image-2.png'),
  headerKwartir: image('header-kwartir.svg'),

  // Dialog pictures
  popUpVantrelDay: image('base-element-popup.png'),
  elementPopup1: image('element-popup1.png'),
  elementPopup2: image('element-popup2.png'),
  maaf: image('maaf.png'),
  privacy: image('privacy.png'),
  infoSquare: image('info.png'),
  check: image('check.png'),
  trash: image('trash.png'),

  // Registration and sign-in
  regist: image('regist.svg'),
  register: image('register.svg'),
  registerParent: image('halo.png'),
  regisOption: image('register_option.png'),
  lockPass: image('lock-password.svg'),
  mailImage: image('mail.svg'),
  cards: image('cards.svg'),

  // Membership card backgrounds
  kta: image('kta-update.png'),
  ktaDewasa: image('kta-update-dewasa.png'),
  ktaSuper: image('kta-update-super.png'),

  // Status marks
  verified: image('verifed.png'),
  noVerified: image('notverifed.png'),
  rejected: image('rejected.png'),

  // Games, points and levels
  headerGame: image('bg_game.png'),
  tebakSandi: image('tebak.png'),
  point: image('point.png'),
  tPoint: image('tPoin.png'),
  bgLevel: image('trophy-backgorund.png'),
  penghargaan: image('penghargaan.png'),

  // Other pictures
  bannerDisposisi: image('banner-disposisi.png'),
  iFiles: image('i-files.svg'),
  iPolling: image('i-polling.png'),
  iComment: image('icon_komen.png'),

  // Sounds
  successSound: 'assets/sounds/success-sound.mp3',
  failedSound: 'assets/sounds/failed-sound.mp3',

  // Animation
  sendmail: 'assets/animation/esurat-animation.json',
}
