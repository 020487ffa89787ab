/** Colours that are the same in both themes, where they stand among its roles. `${tones.black}80` is one half as strong. */
export const tones = {
  /** Words and signs on a colour or a picture. */
  white: '#FAFAFA',
  black: '#000000',
  night: '#121212',
  /** Behind codes, for the cameras that read them, and on photos. */
  pureWhite: '#FFFFFF',
  /** Words on what stays white. */
  ink: '#393939',
  grey: '#808080',
  faint: '#BDBDBD',

  verified: '#0E65D0',
  liked: '#F91980',
  unread: '#F44336',
  saved: '#4CAF50',
  claimed: '#C1C1C1',
  earned: '#FFE6B6',
  star: '#FFB300',
  putra: '#3374FF',
  putri: '#FF33C2',
  /** Goes on where the picture of the first page ends. */
  dusk: '#2A0E61',

  /** Purple, green, orange and red as words on a light ground, where those of signs and fills are too faint. */
  primaryInk: '#7E36D6',
  secondaryInk: '#0C7518',
  tertiaryInk: '#935200',
  errorInk: '#B71C1C',

  /** Behind a state in its colour. */
  primaryFill: '#EADCFB',
  secondaryFill: '#D0EFD4',
  tertiaryFill: '#FBE7CC',
  errorFill: '#F6CFCF',
  plainFill: '#EDEDED',

  /** Answers to a scanned card: dark enough for white words that are read in passing. */
  scanHint: '#2C2727',
  scanSuccess: '#0E7A1A',
  scanNoted: '#5C5C5C',
  scanFailed: '#C62828',
}

/**
 * Of the levels of activity, and of the first three in a ranking. `header`, `card` and `button` lie below white words,
 * the first two from top to bottom.
 */
export const metals = {
  bronze: {
    ring: '#AE886D',
    chip: ['#AE886D', '#BB9C85'],
    header: ['#906749', '#483425'],
    card: ['#78563D', '#483425'],
    button: '#78563D',
    bar: '#302218',
    ownBar: '#302218',
    line: '#876247',
  },
  silver: {
    ring: '#E7E7E7',
    chip: ['#ADADAD', '#D7D7D7'],
    header: ['#909090', '#575757'],
    card: ['#909090', '#575757'],
    button: '#919191',
    bar: '#514313',
    ownBar: '#777777',
    line: '#717171',
  },
  gold: {
    ring: '#F4CA3D',
    chip: ['#F2C531', '#FFE389'],
    header: ['#CBA730', '#7A651D'],
    card: ['#CBA730', '#7A651D'],
    button: '#CBA730',
    bar: '#3A3A3A',
    ownBar: '#F4C93A',
    line: '#FFA900',
  },
} as const
/** Behind a badge that somebody shares. */
export const achieved = ['#4B2877', '#321B4F'] as const

/** What authors write and mark with. Their texts carry it by number. */
export const inks = {
  Merah: '#D32F2F',
  Jingga: '#E65100',
  Hijau: '#2E7D32',
  Biru: '#1565C0',
  Ungu: '#7B1FA2',
  'Abu-abu': '#757575',
} as const
export const markers = { Kuning: '#FFF176', Hijau: '#A5D6A7', Biru: '#90CAF9', 'Merah muda': '#F48FB1' } as const
