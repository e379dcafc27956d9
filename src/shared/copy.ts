/** Fixed texts that several screens share, by screen family. */
export const strings = {
  thousandSeparator: (value?: number | null): string =>
    value === null || value === undefined ? '0' : String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ','),

  accountDashboard: {
    launching: 'Launching soon',
    introducing: 'Introducing Vesk',
    points: 'Points',
    rewards: 'Rewards',
    pointsAvailable: (points: number): string => `${points} points available`,
    explainer: 'Earn points on treatments and save on the next one.',
    migrationExplainer: 'Your points and offers have moved here with you.',
    userGreeting: (name: string | null | undefined, now: Date): string => {
      const hour = now.getHours();
      const greeting =
        hour >= 5 && hour < 12 ? 'Good morning' : hour >= 12 && hour < 17 ? 'Good afternoon' : 'Good evening';
      return name ? `${greeting}, ${name}` : greeting;
    },
    rewardsHeader: 'Your rewards',
    rewardsExplainer: 'Use your points at any participating practice.',
    offersHeader: 'Your offers',
    offersExplainer: 'Claim an offer and show it at your next visit.',
    contentHeader: 'For you',
    contentExplainer: 'Guides and stories about the treatments you care about.',
    missionExplainer: 'Vesk rewards you for looking after yourself.',
    comingSoon: 'Coming soon',
  },

  registration: {
    hipaaTitle: 'Health information',
    hipaaHeader: 'Authorization to use and disclose health information',
    hipaaDisclosure: 'Please read and accept the authorization to take part in Vesk.',
    hipaaDeclineWarning: 'I understand that by declining, I am not able to participate in Vesk.',
    offersAndAlertsHeader: 'Offers and alerts',
    offersAndAlertsMessage: 'Be the first to know about new offers and your points.',
    hipaaAcceptButton: 'Accept',
    hipaaExitButton: 'Exit',
  },

  kestrinFeatures: {
    unlockKestrin: 'Unlock Kestrin',
    benefitsBlurb: 'Kestriners receive all Vesk Membership perks, plus these exclusive benefits:',
    featureLabelPtsNeverExpire: 'Points never expire',
    featureLabelQuellan: 'VIP member support, the Quellan',
    featureLabelGifts: 'Surprise gifts',
    featureLabelEarlyAccess: 'Early access to offers and events',
    featureLabelMoreToCome: 'More to come',
  },

  getStartedScreen: {
    meetVesk: { title: 'Meet Vesk', subHeader: 'The loyalty programme for aesthetic treatments.' },
    moreRewards: { title: 'More rewards', subHeader: 'Earn points with every qualifying treatment.' },
    easyToUse: { title: 'Easy to use', subHeader: 'Check in, save and keep track in one place.' },
  },
} as const;
