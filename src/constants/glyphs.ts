/** The signs of the interface and the name of each in the icon set. `npm run icons` draws their files. */
export const glyphs = {
  back: 'caret-left',
  close: 'x',
  plus: 'plus',
  home: 'house',
  'home-fill': 'house-fill',
  compass: 'compass',
  'compass-fill': 'compass-fill',
  chat: 'chat-circle-dots',
  'chat-fill': 'chat-circle-dots-fill',
  user: 'user-circle',
  'user-fill': 'user-circle-fill',
}
