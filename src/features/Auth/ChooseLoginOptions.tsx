import { useRef } from 'react';
import { StyleSheet, View, type TextInput as PlatformTextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { LegalRegistrationLinks } from '@/components/forms/LegalRegistrationLinks';
import { TextInput } from '@/components/inputs/TextInput';
import { VeskKeyboardAccessoryScrollView } from '@/components/inputs/VeskKeyboardAccessoryScrollView';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodySmallRegular } from '@/design/typography/elements';
import { Typography } from '@/design/typography/presets';
import { BiometricAccessType } from '@/services/auth/biometricLogin';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import { biometricLooks } from './biometricLooks';
import { ForgotPasswordCallToAction } from './ForgotPasswordCallToAction';
import { PhoneNumberInput } from './PhoneNumberInput';

type ChooseLoginOptionsProps = {
  phoneNumber: string;
  password: string;
  welcomeSubText: string;
  biometricsType?: BiometricAccessType | null;
  phoneNumberError?: string;
  passwordError?: string;
  isPhoneNumberFromRoute: boolean;
  loading?: boolean;
  /** Biometric login has failed: the member goes on with the form. */
  biometricsError?: boolean;
  onPhoneNumberChange: (text: string) => void;
  onPasswordChange: (text: string) => void;
  onPhoneNumberBlur: () => void;
  onPasswordBlur: () => void;
  onPhoneNumberSubmit: () => void;
  onPasswordSubmit: () => void;
  onBiometricsLogin: () => void;
};

export function ChooseLoginOptions(props: ChooseLoginOptionsProps) {
  const { phoneNumber, password, biometricsType, isPhoneNumberFromRoute, loading } = props;
  const passwordField = useRef<PlatformTextInput>(null);
  const { bottom } = useSafeAreaInsets();
  const { theme } = useElements();

  return (
    <View
      style={[styles.page, { backgroundColor: theme.Color['Section bg'].Neutral.Base, paddingBottom: bottom + 16 }]}
    >
      <VeskKeyboardAccessoryScrollView
        renderAccessory={() => (
          <ContainedButton
            title={biometricsType ? 'Log in With Phone and Password' : 'Log In'}
            disabled={!phoneNumber || !password}
            loading={loading}
            testID={testIDs.buttons.loginPassword}
            onPress={props.onPhoneNumberSubmit}
          />
        )}
      >
        <Typography preset="headline-M-petersburg" component="h1" style={styles.title}>
          Welcome back!
        </Typography>
        <BodySmallRegular style={styles.subText}>{props.welcomeSubText}</BodySmallRegular>
        {biometricsType && !props.biometricsError ? (
          <BiometricLogin type={biometricsType} loading={loading} onPress={props.onBiometricsLogin} />
        ) : null}
        <PhoneNumberInput
          value={phoneNumber}
          returnKeyType="next"
          submitBehavior="submit"
          autoFocus={!isPhoneNumberFromRoute}
          error={props.phoneNumberError}
          onChangeText={props.onPhoneNumberChange}
          onBlur={props.onPhoneNumberBlur}
          onSubmitEditing={() => {
            props.onPhoneNumberSubmit();
            passwordField.current?.focus();
          }}
        />
        <TextInput
          ref={passwordField}
          value={password}
          placeholder="Password"
          accessibilityLabel="Password"
          autoComplete="password"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          submitBehavior="submit"
          autoFocus={isPhoneNumberFromRoute}
          error={props.passwordError}
          testID={testIDs.inputs.password}
          fsClass={replayClasses.mask}
          onChangeText={props.onPasswordChange}
          onBlur={props.onPasswordBlur}
          onSubmitEditing={props.onPasswordSubmit}
        />
        <ForgotPasswordCallToAction phoneNumber={phoneNumber} />
      </VeskKeyboardAccessoryScrollView>
      <LegalRegistrationLinks
        pageVariant="primary"
        linkPressSegmentSiteNavigated={{ screen: testIDs.screens.loginPassword }}
      />
    </View>
  );
}

type BiometricLoginProps = { type: BiometricAccessType; loading?: boolean; onPress: () => void };

function BiometricLogin({ type, loading, onPress }: BiometricLoginProps) {
  const { theme } = useElements();
  const { loginTitle, SmallIcon } = biometricLooks[type];
  const isAndroidKind =
    type === BiometricAccessType.AndroidFingerprint || type === BiometricAccessType.AndroidFaceRecognition;
  const rule = <View style={[styles.rule, { backgroundColor: theme.Color.Border.Neutral['Subtle 2'] }]} />;

  return (
    <>
      <ContainedButton
        title={loginTitle}
        icon={<SmallIcon width={20} height={20} color="white" style={isAndroidKind && styles.lowered} />}
        loading={loading}
        style={styles.biometricButton}
        testID={testIDs.buttons.biometricsLogin}
        onPress={onPress}
      />
      <View style={styles.divider}>
        {rule}
        <BodySmallRegular>OR</BodySmallRegular>
        {rule}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { marginTop: 16 },
  subText: { marginTop: 8, marginBottom: 24 },
  biometricButton: { height: 56 },
  lowered: { marginTop: 4 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 16, marginVertical: 24 },
  rule: { flex: 1, height: 1 },
});
