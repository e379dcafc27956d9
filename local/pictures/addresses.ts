import type { Brand, Concern, Icon, Occasion, Room, Scene } from './subjects';

// A seed can't know the port that it is served on. The app moves this host to the local back end:
// `VeskImage` by itself, any other image through `reachableAddress`.
const FOLDER = 'https://res.cloudinary.com/tremacor/image/upload/';

type Ink = 'white' | 'black';
type Look = 'woman' | 'man';
/** Any text or number: the same one gives the same picture, another one other people and colours. */
type Variant = string | number;

const address = (...segments: Variant[]) => `${FOLDER}vesk/art/${segments.map(encodeURIComponent).join('/')}.png`;

/** Addresses of pictures for seeds. Each is drawn to fit the size that it is asked for in. */
export const picture = {
  /** 2:1, on a clear ground. */
  logo: (brand: Brand, ink: Ink = 'black') => address('logo', ink, brand),
  /** A mark and the name; 2:1, on a clear ground. */
  practiceLogo: (name: string, ink: Ink = 'black') => address('wordmark', ink, name),
  /** A practice's mark and initials on its colour; square, and fit to be cut round. */
  avatar: (name: string) => address('avatar', name),
  /** 16:9; dark art carries white text, light art black text. */
  card: (brand: Brand, tone: 'dark' | 'light' = 'dark') => address('card', tone, brand),
  /** 16:9, light. */
  giftCard: (design: Brand | Occasion = 'vesk') => address('gift-card', design),
  /** Head and shoulders; square. */
  portrait: (name: string, look: Look = 'woman', dress: 'coat' | 'casual' = 'coat') =>
    address('portrait', look, dress, name),
  /** A practice's rooms share their colours. */
  room: (practice: string, room: Room = 'reception') => address('room', room, practice),
  /** For articles, banners and heroes. A brand as the variant gives that brand's colours. */
  scene: (scene: Scene, variant: Variant = 1) => address('scene', scene, variant),
  product: (brand: Brand, variant: Variant = 1) => address('product', brand, variant),
  /** The same person twice; square. */
  beforeAndAfter: (concern: Concern, person: Variant = 1) => ({
    before: address('result', concern, 'before', person),
    after: address('result', concern, 'after', person),
    sideBySide: address('result', concern, 'both', person),
  }),
  /** A line icon on a tinted square. */
  icon: (icon: Icon, brand: Brand = 'vesk') => address('icon', icon, brand),
};

/** What the picture service calls a picture, for records that hold no whole address. */
export const publicIdOf = (pictureAddress: string) => pictureAddress.slice(FOLDER.length, -'.png'.length);
