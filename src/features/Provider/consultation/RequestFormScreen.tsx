import { useNavigation } from '@react-navigation/native';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { useBottomPadding } from '@/components/banners/BottomStickyBannerContainer';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextInput } from '@/components/inputs/TextInput';
import { VeskKeyboardAvoidingView } from '@/components/inputs/VeskKeyboardAvoidingView';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular, BodySmallRegular, HeadlineExtraSmallPrimaryMedium } from '@/design/typography/elements';
import { useProviderEvents } from '@/features/Provider/providerEvents';
import { goBack } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { useSimpleUserProfile } from '@/services/viewer/useSimpleUserProfile';
import { testIDs } from '@/shared/testIDs';

import { useRequestConsultationFormMachine, type ConsultationFields } from './useRequestConsultationFormMachine';
import { useRequestConsultationSuccess } from './useRequestConsultationSuccess';
import { useSendConsultationRequest } from './useSendConsultationRequest';

function useMemberFields(): ConsultationFields {
  const profile = useSimpleUserProfile().simpleUserProfile;
  const contact = profile && 'emailAddress' in profile ? profile : undefined;

  return {
    firstName: profile?.firstName ?? '',
    lastName: profile?.lastName ?? '',
    email: contact?.emailAddress ?? '',
    phoneNumber: contact?.phoneNumber ?? '',
  };
}

export function RequestFormScreen() {
  const { providerSlug, ...identity } = useRouteParams('RequestFormScreen');
  const navigation = useNavigation();
  const support = { color: useElements().theme.Color.Text.Neutral.Support };
  const paddingBottom = useBottomPadding();
  const events = useProviderEvents(identity);
  const defaultFields = useMemberFields();
  const sendRequest = useSendConsultationRequest(providerSlug);
  // The member may have left the form before the answer came.
  const leaveForm = () => navigation.isFocused() && goBack();
  const { showRequestConsultationSuccess, isProviderReady } = useRequestConsultationSuccess(providerSlug, leaveForm);

  const { inputs, validationErrors, hasErrors, runMachine } = useRequestConsultationFormMachine({
    defaultFields,
    onSubmit: async (submitted) => {
      Keyboard.dismiss();
      showRequestConsultationSuccess(await sendRequest(submitted));
    },
  });

  const field = (name: keyof ConsultationFields, placeholder: string) => ({
    placeholder,
    accessibilityLabel: placeholder,
    value: inputs[name],
    error: validationErrors[name],
    autoCorrect: false,
    onBlur: runMachine(name),
    fsClass: replayClasses.mask,
    testID: testIDs.inputs[name],
  });

  const submit = () => {
    runMachine('submit')();
    events.consultationSubmitted();
  };

  return (
    <VeskKeyboardAvoidingView>
      <ScrollView
        contentContainerStyle={styles.content}
        fsClass={replayClasses.unmask}
        keyboardShouldPersistTaps="handled"
        testID={testIDs.screens.consultationFormScreen}
      >
        <HeadlineExtraSmallPrimaryMedium accessibilityRole="header">
          Request a Consultation
        </HeadlineExtraSmallPrimaryMedium>
        <BodyMediumRegular style={[styles.lead, support]}>
          Let us help you connect with this provider.
        </BodyMediumRegular>
        <TextInput {...field('firstName', 'First Name')} autoComplete="givenName" onChangeText={inputs.setFirstName} />
        <TextInput {...field('lastName', 'Last Name')} autoComplete="familyName" onChangeText={inputs.setLastName} />
        <TextInput
          {...field('email', 'Email')}
          autoCapitalize="none"
          autoComplete="emailAddress"
          keyboardType="email-address"
          onChangeText={inputs.setEmail}
        />
        <TextInput
          {...field('phoneNumber', 'Phone Number')}
          autoCapitalize="none"
          autoComplete="telephoneNumber"
          keyboardType="phone-pad"
          onChangeText={inputs.setPhoneNumber}
        />
        <BodySmallRegular style={support}>
          The category of personal information (“PI”) collected in this form is contact information, which will be used
          to communicate with you and this Provider about your consultation request. For more information about which PI
          categories about you Tremacor may collect and the purposes for which Tremacor may use that PI, please see
          Tremacor&apos;s Privacy Notice.
        </BodySmallRegular>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom }]}>
        <ContainedButton
          title="Submit"
          disabled={hasErrors || !isProviderReady}
          onPress={submit}
          testID={testIDs.buttons.submit}
        />
      </View>
    </VeskKeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10, paddingHorizontal: 32 },
  lead: { marginTop: 4, marginBottom: 32 },
  footer: { paddingTop: 32, paddingHorizontal: 32 },
});
