import { useElements } from '@/design/elements/VeskElementsProvider';
import { CHERRY_PATIENT_PORTAL_URL } from '@/features/Financing/addresses';
import { useFinancingWalletSegmentEvents } from '@/features/PaymentPlans/analytics/useFinancingWalletSegmentEvents';
import { CherryIconWithoutName } from '@/features/PaymentPlans/assets/marks';
import { Button } from '@/features/PaymentPlans/components/Button';
import { navigate } from '@/services/navigation/navigation';

const LABEL = 'View in Cherry Patient Portal';

type PortalButtonProps = { pageTitle?: string; markSize?: number; testID: string };

export function PatientPortalButton({ pageTitle, markSize, testID }: PortalButtonProps) {
  const { trackWalletCTAClicked } = useFinancingWalletSegmentEvents();
  const fill = useElements().theme.Color.Icon.Neutral.Inverted;

  const open = () => {
    trackWalletCTAClicked(LABEL, CHERRY_PATIENT_PORTAL_URL);
    navigate('WebViewScreen', { uri: CHERRY_PATIENT_PORTAL_URL, title: pageTitle });
  };

  return (
    <Button
      icon={<CherryIconWithoutName fill={fill} width={markSize} height={markSize} />}
      onPress={open}
      testID={testID}
    >
      {LABEL}
    </Button>
  );
}
