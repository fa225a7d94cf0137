// Glyph name → outline of @phosphor-icons/core ("name" or "name weight"), or a path defined here.
// The order fixes the code points from U+E900 on: add new glyphs at the end.

const ring = (cx, cy, outer, inner) =>
  `M${cx - outer} ${cy}a${outer} ${outer} 0 1 0 ${2 * outer} 0a${outer} ${outer} 0 1 0 ${-2 * outer} 0z` +
  (inner ? `M${cx - inner} ${cy}a${inner} ${inner} 0 1 1 ${2 * inner} 0a${inner} ${inner} 0 1 1 ${-2 * inner} 0z` : '')

const spark = (cx, cy, r) => {
  const q = r * 0.2
  return (
    `M${cx} ${cy - r}C${cx + q} ${cy - q} ${cx + q} ${cy - q} ${cx + r} ${cy}` +
    `C${cx + q} ${cy + q} ${cx + q} ${cy + q} ${cx} ${cy + r}C${cx - q} ${cy + q} ${cx - q} ${cy + q} ${cx - r} ${cy}` +
    `C${cx - q} ${cy - q} ${cx - q} ${cy - q} ${cx} ${cy - r}z`
  )
}

/** The app's logo: a lens in the shape of a Q, whose tail is a flash. */
export const mark = (cx = 128, cy = 128, size = 256) => {
  const k = size / 256
  const [x, y, outer, inner] = [cx - 12 * k, cy - 12 * k, 100 * k, 62 * k]
  const at = (r, degrees) => {
    const a = (degrees * Math.PI) / 180
    return `${(x + r * Math.cos(a)).toFixed(2)} ${(y + r * Math.sin(a)).toFixed(2)}`
  }
  const cap = (outer - inner) / 2
  return (
    `M${at(outer, 84)}A${outer} ${outer} 0 1 1 ${at(outer, 6)}A${cap} ${cap} 0 0 1 ${at(inner, 6)}` +
    `A${inner} ${inner} 0 1 0 ${at(inner, 84)}A${cap} ${cap} 0 0 1 ${at(outer, 84)}z` +
    spark(x + 72 * k, y + 72 * k, 56 * k)
  )
}

const frame = (across, down) => {
  const unit = 192 / Math.max(across, down)
  const [w, h] = [across * unit, down * unit]
  const box = (inset, r, turn) => {
    const [x, y, iw, ih] = [128 - w / 2 + inset, 128 - h / 2 + inset, w - 2 * inset, h - 2 * inset]
    return turn
      ? `M${x + r} ${y}h${iw - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${ih - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - iw}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - ih}a${r} ${r} 0 0 1 ${r} ${-r}z`
      : `M${x + r} ${y}a${r} ${r} 0 0 0 ${-r} ${r}v${ih - 2 * r}a${r} ${r} 0 0 0 ${r} ${r}h${iw - 2 * r}a${r} ${r} 0 0 0 ${r} ${-r}v${2 * r - ih}a${r} ${r} 0 0 0 ${-r} ${-r}z`
  }
  return { path: box(0, 18, true) + box(16, 6, false) }
}

/** A pencil cut out of a disc: its body and, after a gap, its end. */
const pencilInDisc = () => {
  const [along, across] = [Math.SQRT1_2, 20]
  // A point is given as [distance towards the pencil's tip, distance to the side].
  const at = ([forward, side]) =>
    `${(128 + (side - forward) * along).toFixed(1)} ${(128 + (side + forward) * along).toFixed(1)}`
  const shape = (points) => `M${points.map(at).join('L')}z`
  const body = [[-34, -across], [-34, across], [34, across], [64, 0], [34, -across]]
  const end = [[-62, -across], [-62, across], [-46, across], [-46, -across]]
  return ring(128, 128, 104) + shape(body) + shape(end)
}

export const outlines = {
  'v-circle': 'check-circle fill',
  'x-circle': 'x-circle fill',
  'chat-line': 'chat-circle-dots',
  chat: 'chat-circle-dots fill',
  'profile-line': 'user-circle',
  profile: 'user-circle fill',
  'shop-line': 'storefront',
  shop: 'storefront fill',
  back: 'caret-left bold',
  forward: 'caret-right bold',
  up: 'caret-up bold',
  'arrow-right': 'arrow-right bold',
  'arrow-right2': 'caret-double-right bold',
  'arrow-up': 'arrow-up bold',
  exit: 'x bold',
  menu: 'list bold',
  dots: 'dots-three bold',
  drag: 'dots-six-vertical bold',
  resize: 'arrows-out-simple bold',
  update: 'arrow-clockwise bold',
  magnify: 'magnifying-glass bold',
  link: 'link bold',
  unmute: 'speaker-high fill',
  '1-1': frame(1, 1),
  '4-3': frame(4, 3),
  '4-5': frame(4, 5),
  '5-4': frame(5, 4),
  '3-2': frame(3, 2),
  '16-9': frame(16, 9),
  'min-size': 'frame-corners',
  campaign: 'megaphone fill',
  'campaign-line': 'megaphone',
  chat2: 'chats-circle fill',
  copy: 'copy-simple bold',
  share: 'share-fat fill',
  delete: 'trash bold',
  edit: 'pencil-simple bold',
  'edit-profile': 'pencil-simple fill',
  add: 'plus bold',
  attachment: 'paperclip bold',
  email: 'envelope-simple bold',
  'send-qvt': 'paper-plane-tilt fill',
  'rules-copy': 'clipboard-text',
  cards: 'plus-square bold',
  cal: 'calendar-dots bold',
  tag: 'tag bold',
  'time-left': 'timer bold',
  info: 'info bold',
  help: 'question bold',
  'customer-care': 'headset bold',
  'light-bulb': 'lightbulb-filament',
  warning: 'warning fill',
  'exclamation-point': 'warning-circle bold',
  shield: 'shield-star fill',
  'v-circle-1': 'check-circle bold',
  'x-circle-1': 'x-circle bold',
  complete: 'check-fat fill',
  visible: 'eye bold',
  invisible: 'eye-closed bold',
  'not-visible': 'eye-slash bold',
  privacy: 'lock-key fill',
  statistics: 'chart-bar fill',
  notifica: 'bell-ringing fill',
  'profile-2': 'user fill',
  'add-quelvor': 'user-circle-plus fill',
  'shop-line-2': 'shopping-bag',
  'shop-purchases': 'receipt bold',
  photo: 'camera fill',
  picture: 'image fill',
  'picture-line': 'image bold',
  videocam: 'video-camera fill',
  foto_active: 'images fill',
  foto_noactive: 'images',
  video_active: 'film-strip fill',
  video_notactive: 'film-strip',
  campagne_active: 'megaphone fill',
  campagne_noactive: 'megaphone',
  users_active: 'ranking fill',
  users_notactive: 'ranking',
  preferiti_active: 'star fill',
  preferiti_noactive: 'star',
  'quelvor-logo': { path: mark() },
  instagram: 'instagram-logo bold',
  facebook: 'facebook-logo bold',
  fb_fill: 'facebook-logo fill',
  tiktok: 'tiktok-logo fill',
  vote: 'thumbs-up fill',
  star1: 'star fill',
  'heart-post': 'heart fill',
  'level-color': 'medal fill',
  diamond: 'sketch-logo fill',
  cup: 'trophy fill',
  fun: 'confetti fill',
  razzo: 'rocket-launch fill',
  man: 'gender-male bold',
  woman: 'gender-female bold',
  credits: { path: ring(128, 128, 108) + spark(128, 128, 76) },
  token: { path: ring(128, 128, 108) + mark(128, 128, 168) },
  wallet: 'wallet fill',
  portafoglio: 'wallet bold',
  'add-converter': 'plus-circle fill',
  'subtract-converter': 'minus-circle fill',
  'wallet-align': 'scales fill',
  'wallet-generic': 'wallet fill',
  'wallet-no-credit': 'prohibit bold',
  'campaign-wallet': 'megaphone fill',
  'gift-card-wallet': 'gift fill',
  'add-friends-wallet': 'users-three fill',
  'trophy-wallet': 'trophy fill',
  'credit-wallet': 'coins fill',
  'upgrade-wallet': 'rocket-launch fill',
  check: 'check bold',
  apple: 'apple-logo fill',
  plus: 'plus bold',
  minus: 'minus bold',
  'hourglass-start': 'hourglass-high fill',
  geoloc: 'gps-fix bold',
  // The seven below have U+E994 to U+E99A.
  'social-power': 'lightning fill',
  'edit-circle': { path: pencilInDisc() },
  'home-line': 'house',
  home: 'house fill',
  'notification-line': 'bell',
  notification: 'bell fill',
  skip: 'skip-forward fill',
}

/** Icons whose code points must stay: the service and older builds use them. */
export const fixedCodes = {
  'social-power': 0xe994,
  'edit-circle': 0xe995,
  'home-line': 0xe996,
  home: 0xe997,
  'notification-line': 0xe998,
  notification: 0xe999,
  skip: 0xe99a,
}
