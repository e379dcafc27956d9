import { CardSectionFrame } from '@/components/walletCard/CardSection';

interface PaymentPlansCardSectionProps {
  title: string;
  isLoading?: boolean;
  hasFinancingError?: boolean;
  financingApplication?: { status?: string; borrowerStatus?: string };
  patient?: { id: string };
  onPress?: () => void;
}

export function PaymentPlansCardSection({ title }: PaymentPlansCardSectionProps) {
  return <CardSectionFrame title={title} />;
}
