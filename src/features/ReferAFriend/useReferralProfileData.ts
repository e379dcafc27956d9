type ReferralProfileData = {
  referringUserCodeInfo?: { isOverLimit: boolean; friendlyReferringUserCode: string } | null;
};

/** Turns the code of a referral link into its short form. Until the programme answers such questions, none is found. */
export function useReferralProfileData() {
  return {
    referralProfileData: undefined as ReferralProfileData | undefined,
    getReferralProfileData: (_code: string) => {},
  };
}
