import { ScrollView, StyleSheet, View } from 'react-native';

import { CloseIcon } from '@/assets/icons/CloseIcon';
import type { IconComponent, IconProps } from '@/assets/icons/createIcon';
import { ErrorInfoIcon, ErrorInfoIconInverse } from '@/assets/icons/errorIcons';
import {
  ArrowIcon,
  CheckIcon,
  ChevronRight,
  LeftArrowIcon,
  RightArrowIcon,
  VantroRewardsIcon,
} from '@/assets/icons/featureIcons';
import {
  AddIcon,
  AddPersonIcon,
  AlertOutlineIcon,
  ArrowBackIcon,
  ArrowRight,
  BroadcastIcon,
  CashIcon,
  CoinIcon,
  ContactInfoPhoneIcon,
  CopyIcon,
  CurrentLocation,
  DefaultAvatar,
  DirectionsIcon,
  DirectionsOutlineIcon,
  DiscoverIcon,
  DollarIcon,
  EllipsisIcon,
  EmailIcon,
  FacebookIcon,
  FilterIcon,
  GiftIcon,
  HomeIcon,
  HourGlassIcon,
  ILLO15,
  ILLO16,
  ILLO18,
  InfoIcon,
  InstagramIcon,
  KestrinIcon,
  LimitsIcon,
  LinkChevronIcon,
  LinkIcon,
  ListViewOutlineIcon,
  LocationIcon,
  MapMarkerSelected,
  MapMarkerUnselected,
  MenuIcon,
  MessageIcon,
  MoreToComeIcon,
  NextCardIconLeft,
  NextCardIconRight,
  OpenUrlIcon,
  OurBrandsIcon,
  PapersIcon,
  PhoneIcon,
  PhoneIconOutline,
  PlaceIcon,
  PlasticSurgery,
  PlusIcon,
  ProfileIcon,
  PromotionIcon,
  QRCodeIcon,
  ReferAFriendIcon,
  RightChevron,
  SearchIcon,
  ShareIcon,
  SortDescIcon,
  StarsIcon,
  SuccessIcon,
  SupportIcon,
  TikTokIcon,
  TrashcanIcon,
  VeskLogoIcon,
  WalletIcon,
  WebsiteIcon,
} from '@/assets/icons/icons';
import type { StoryKind } from '@/debug/catalogue/stories';
import { designTokens } from '@/design/tokens/designTokens';
import { CaptionMediumRegular } from '@/design/typography/legacy';

export default { title: 'Atoms' } satisfies StoryKind;

const { color: tokens } = designTokens;
const colors = { light: tokens.palettePrimary60, dark: tokens.colorIconNeutralBlack };
const sizes = { small: 20, medium: 40 };

type Options = { color?: keyof typeof colors; iconSize?: keyof typeof sizes };

const getDefaultIconProps = ({ color = 'dark', iconSize = 'small' }: Options = {}) => ({
  color: colors[color],
  height: sizes[iconSize],
  width: sizes[iconSize],
});

type Entry = { Icon: IconComponent; props?: IconProps; name?: string };

const dark = getDefaultIconProps();
const mediumDark = getDefaultIconProps({ iconSize: 'medium' });
const light = getDefaultIconProps({ color: 'light' });
const mediumLight = getDefaultIconProps({ color: 'light', iconSize: 'medium' });

const gallery: Record<string, Entry> = {
  add: { Icon: PlusIcon, props: dark },
  add2: { Icon: AddIcon, props: dark, name: 'Add - variant' },
  addPerson: { Icon: AddPersonIcon, props: dark },
  announce: { Icon: ILLO16 },
  arrow: { Icon: ArrowIcon, props: dark },
  arrowVariant: { Icon: ArrowRight, props: dark, name: 'Arrow - variant' },
  arrowVariant2: { Icon: NextCardIconRight, name: 'Arrow - variant 2' },
  arrowVariant3: { Icon: ArrowBackIcon, props: dark, name: 'Arrow - variant 3' },
  arrowVariant4: { Icon: NextCardIconLeft, name: 'Arrow - variant 4' },
  avatar: { Icon: DefaultAvatar },
  bodyContouring: { Icon: ILLO18 },
  broadcast: { Icon: BroadcastIcon, props: mediumLight },
  cash: { Icon: CashIcon, props: mediumDark },
  cashVaraint: { Icon: CoinIcon, props: mediumLight, name: 'Cash - variant' },
  check: { Icon: CheckIcon, props: dark },
  chevron: { Icon: LinkChevronIcon },
  chevronVariant: { Icon: ChevronRight, name: 'Chevron - variant' },
  chevronVariant2: { Icon: RightChevron, props: dark, name: 'Chevron - variant 2' },
  chevronVariant3: { Icon: LeftArrowIcon, props: dark, name: 'Chevron - variant 3' },
  close: { Icon: CloseIcon },
  copy: { Icon: CopyIcon },
  directions: { Icon: DirectionsOutlineIcon, props: dark },
  directionsVariant: { Icon: DirectionsIcon, props: dark, name: 'Directions - variant' },
  discover: { Icon: DiscoverIcon, props: mediumLight },
  dollar: { Icon: DollarIcon, props: dark },
  elipsis: { Icon: EllipsisIcon, props: dark },
  elipsisVariant: { Icon: MoreToComeIcon, props: dark, name: 'Elipsis - variant' },
  email: { Icon: EmailIcon, props: mediumDark },
  error: { Icon: ErrorInfoIcon },
  errorVariant: { Icon: AlertOutlineIcon, name: 'Error - variant' },
  errorVariant2: { Icon: ErrorInfoIconInverse, name: 'Error - variant 2' },
  facebook: { Icon: FacebookIcon, props: mediumDark },
  filter: { Icon: FilterIcon },
  gift: { Icon: GiftIcon, props: light },
  home: { Icon: HomeIcon, props: dark },
  hourglass: { Icon: HourGlassIcon, props: light },
  info: { Icon: InfoIcon, props: dark },
  instagram: { Icon: InstagramIcon, props: mediumDark },
  kestrin: { Icon: KestrinIcon, props: mediumLight, name: 'Kestrin' },
  limits: { Icon: LimitsIcon, props: dark },
  link: { Icon: LinkIcon, props: dark },
  listView: { Icon: ListViewOutlineIcon },
  location: { Icon: LocationIcon },
  locationVariant: { Icon: PlaceIcon, props: mediumDark, name: 'Location - variant' },
  mapMarker: { Icon: MapMarkerUnselected },
  mapMarkerSelected: { Icon: MapMarkerSelected, name: 'Map Marker - variant' },
  menu: { Icon: MenuIcon, props: dark },
  message: { Icon: MessageIcon, props: dark },
  navigationArrow: { Icon: CurrentLocation },
  openUrl: { Icon: OpenUrlIcon },
  ourBrands: { Icon: OurBrandsIcon, props: mediumLight },
  papers: { Icon: PapersIcon, props: mediumLight },
  phone: { Icon: PhoneIcon, props: dark },
  phoneVariant: { Icon: PhoneIconOutline, props: dark, name: 'Phone - variant' },
  phoneVariant2: { Icon: ContactInfoPhoneIcon, name: 'Phone - variant 2' },
  plasticSurgery: { Icon: PlasticSurgery, props: dark },
  profile: { Icon: ProfileIcon, props: dark },
  promotion: { Icon: PromotionIcon, props: mediumDark },
  qrCode: { Icon: QRCodeIcon, name: 'QR Code' },
  referAFriend: { Icon: ReferAFriendIcon, props: mediumLight },
  rightArrow: { Icon: RightArrowIcon },
  search: { Icon: SearchIcon },
  share: { Icon: ShareIcon },
  sortDescending: { Icon: SortDescIcon },
  stars: { Icon: StarsIcon },
  success: { Icon: SuccessIcon },
  support: { Icon: SupportIcon, props: dark },
  tiktok: { Icon: TikTokIcon, props: mediumLight },
  trashcan: { Icon: TrashcanIcon },
  vantroReward: { Icon: VantroRewardsIcon, props: dark },
  veskLogo: { Icon: VeskLogoIcon, props: { width: 66, height: 32, color: tokens.colorTextNeutralBlackAlpha100 } },
  wallet: { Icon: WalletIcon, props: dark },
  waves: { Icon: ILLO15, name: 'Waves - outlined' },
  website: { Icon: WebsiteIcon, props: mediumLight },
};

const createCapitalizedIconName = (key: string) =>
  (key[0]!.toUpperCase() + key.slice(1)).split(/(?<![A-Z])(?=[A-Z])/).join(' ');

export function Icons() {
  return (
    <ScrollView>
      <View style={styles.grid}>
        {Object.keys(gallery)
          .sort()
          .map((key) => {
            const { Icon, props, name = createCapitalizedIconName(key) } = gallery[key]!;
            return (
              <View key={key} style={styles.tile}>
                <CaptionMediumRegular style={styles.label}>{name}</CaptionMediumRegular>
                <Icon {...props} />
              </View>
            );
          })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', padding: 16 },
  tile: {
    width: '48%',
    height: 108,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    marginBottom: 8,
    borderWidth: 1,
    borderColor: tokens.colorContainerNeutralMedium,
    borderRadius: designTokens.borderRadius.cornerExtraSmall,
  },
  label: { color: tokens.colorTextNeutralBlackAlpha100, textAlign: 'center', marginBottom: 24 },
});
