import { StyleSheet } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { BodyLargeMedium, BodySmallRegular } from '@/design/typography/elements';
import { useConfig } from '@/services/config/ConfigProvider';
import { LegalPageCodeID } from '@/services/content/codeIds';
import { useLinking } from '@/services/linking/LinkingContext';
import { useSimpleUserProfile } from '@/services/viewer/useSimpleUserProfile';
import { printAddress, signingDate } from '@/shared/format/hipaaAuthorization';
import { useNow } from '@/shared/hooks/useNow';

import { ConsentAnswers, ConsentPage } from './ConsentPage';
import type { Consent } from './useConsent';

const consent: Consent = {
  name: 'vesk_accepted_hipaa',
  acceptedMessage: 'Accepted updated HIPAA',
  tags: { component: 'HIPAAConsentScreen', action: 'Accept updated HIPAA' },
};

export function HIPAAConsentScreen() {
  const { webUrl } = useConfig();
  const now = useNow();
  const { openURL } = useLinking();
  const { simpleUserProfile } = useSimpleUserProfile();

  return (
    <ConsentPage
      codeId={LegalPageCodeID.consumerHIPAA}
      lead={
        <BodyLargeMedium style={styles.lead}>
          We have updated the HIPAA authorization, please review and accept to continue as a Vesk Member.
        </BodyLargeMedium>
      }
    >
      <ConsentAnswers consent={consent}>
        <BodySmallRegular
          accessibilityRole="link"
          style={styles.statement}
          onPress={() => openURL(printAddress(webUrl, simpleUserProfile ?? {}))}
        >
          By clicking “Accept”, I understand that I am electronically signing this Authorization as of{' '}
          {signingDate(now)}. To obtain a copy,{' '}
          <BodySmallRegular style={[styles.statement, styles.link]}>print here</BodySmallRegular>
        </BodySmallRegular>
      </ConsentAnswers>
    </ConsentPage>
  );
}

const styles = StyleSheet.create({
  lead: { marginBottom: 16 },
  statement: { textAlign: 'center', color: veskColors.gray100 },
  link: { textDecorationLine: 'underline' },
});
