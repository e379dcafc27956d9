import { StyleSheet, View } from 'react-native';

import { DefaultAvatar, SuccessIcon } from '@/assets/icons/icons';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { VeskImage } from '@/components/images/VeskImage';
import { useTheme } from '@/design/theme/ThemeProvider';
import { veskColors } from '@/design/theme/veskColors';
import { BodyMediumRegular, BodySmallRegular, HeadlineExtraSmallPrimaryMedium } from '@/design/typography/elements';
import { replayClasses } from '@/services/replay/replayClasses';

export type RequestConsultationSuccessProps = {
  dismiss: () => void;
  fields: { firstName: string; lastName: string };
  providerDisplayName?: string | null;
  providerAvatarUrl?: string | null;
};

export function RequestConsultationSuccess(props: RequestConsultationSuccessProps) {
  const { dismiss, fields, providerDisplayName, providerAvatarUrl } = props;
  const color = useTheme().providers.details.requestForm.success.bodyTextColor;

  return (
    <View fsClass={replayClasses.unmask} style={styles.tray}>
      <View style={styles.message}>
        <SuccessIcon />
        <HeadlineExtraSmallPrimaryMedium
          accessibilityRole="header"
          numberOfLines={2}
          style={styles.headline}
          fsClass={replayClasses.mask}
        >
          {`You're all set, ${fields.firstName} ${fields.lastName}`}
        </HeadlineExtraSmallPrimaryMedium>
        <BodyMediumRegular style={[styles.text, { color }]}>
          Your consultation request has been sent. The provider will contact you to schedule an appointment.
        </BodyMediumRegular>
      </View>
      {providerDisplayName ? (
        <View style={styles.provider}>
          {providerAvatarUrl ? (
            <VeskImage
              alt="Provider Profile Image"
              noResize
              src={providerAvatarUrl}
              style={styles.avatar}
              styleConfig={{ width: 48, height: 48 }}
            />
          ) : (
            <DefaultAvatar />
          )}
          <BodySmallRegular style={styles.name}>{providerDisplayName}</BodySmallRegular>
        </View>
      ) : null}
      <ContainedButton
        type="outline"
        title="Close"
        onPress={() => dismiss()}
        style={styles.close}
        testID="request-consultion-cta"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tray: { flex: 1, justifyContent: 'space-between', paddingHorizontal: 16, paddingBottom: 12 },
  message: { alignItems: 'center' },
  headline: { marginTop: 24, textAlign: 'center' },
  text: { marginTop: 8, textAlign: 'center' },
  provider: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: 12,
    backgroundColor: veskColors.lightGrayWhite,
  },
  avatar: { borderRadius: 24 },
  name: { flex: 1 },
  close: { height: 56 },
});
