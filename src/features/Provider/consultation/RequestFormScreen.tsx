import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { useBottomPadding } from '@/components/banners/BottomStickyBannerContainer';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextInput, type TextInputProps } from '@/components/inputs/TextInput';
import { VeskKeyboardAvoidingView } from '@/components/inputs/VeskKeyboardAvoidingView';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular, BodySmallRegular, HeadlineExtraSmallPrimaryMedium } from '@/design/typography/elements';
import { goBack } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { useSimpleUserProfile } from '@/services/viewer/useSimpleUserProfile';
import { useForm } from '@/shared/forms/useForm';
import { testIDs } from '@/shared/testIDs';

import { useProviderEvents } from '../providerEvents';
import { createRequestConsultationMachine, type ConsultationFields } from './consultationForm';
import { useRequestConsultationSuccess } from './useRequestConsultationSuccess';
import { useSendConsultationRequest } from './useSendConsultationRequest';

const verbatim = { autoCapitalize: 'none', autoCorrect: false } as const;

const INPUTS: (TextInputProps & { name: keyof ConsultationFields })[] = [
  { name: 'firstName', placeholder: 'First Name', autoComplete: 'givenName' },
  { name: 'lastName', placeholder: 'Last Name', autoComplete: 'familyName' },
  { name: 'email', placeholder: 'Email', autoComplete: 'emailAddress', keyboardType: 'email-address', ...verbatim },
  {
    name: 'phoneNumber',
    placeholder: 'Phone Number',
    autoComplete: 'telephoneNumber',
    keyboardType: 'phone-pad',
    ...verbatim,
  },
];

/** What the member's profile says, under whatever the member has typed. */
function usePrefilledFields() {
  const profile = useSimpleUserProfile().simpleUserProfile;
  const contact = profile && 'emailAddress' in profile ? profile : undefined;
  const [typed, setTyped] = useState<Partial<ConsultationFields>>({});

  const fields: ConsultationFields = {
    firstName: profile?.firstName ?? '',
    lastName: profile?.lastName ?? '',
    email: contact?.emailAddress ?? '',
    phoneNumber: contact?.phoneNumber ?? '',
    ...typed,
  };
  const setField = (name: keyof ConsultationFields, text: string) => {
    // A masked field also reports the value that it is given, which is no typing.
    if (text !== fields[name]) setTyped((before) => ({ ...before, [name]: text }));
  };
  return { fields, setField };
}

export function RequestFormScreen() {
  const { providerSlug, ...identity } = useRouteParams('RequestFormScreen');
  const navigation = useNavigation();
  const support = { color: useElements().theme.Color.Text.Neutral.Support };
  const paddingBottom = useBottomPadding();
  const events = useProviderEvents(identity);
  const { fields, setField } = usePrefilledFields();
  const sendRequest = useSendConsultationRequest(providerSlug);
  // The member may have left the form before the answer came.
  const leaveForm = () => navigation.isFocused() && goBack();
  const { showRequestConsultationSuccess, isProviderReady } = useRequestConsultationSuccess(providerSlug, leaveForm);

  const form = useForm({
    createMachine: createRequestConsultationMachine,
    fields,
    onSubmit: async (submitted) => {
      Keyboard.dismiss();
      showRequestConsultationSuccess(await sendRequest(submitted));
    },
  });
  const [fieldInError] = Object.keys(form.errors);

  // A message disables "Submit", so it must go as soon as its field is mended, not only when the field is left.
  const checkAgain = useEffectEvent(() => fieldInError && form.check(fieldInError));
  useEffect(() => void checkAgain(), [fields.firstName, fields.lastName, fields.email, fields.phoneNumber]);

  const submit = () => {
    // Not `form.submit`, which would send a sent form again.
    form.check('submit');
    events.consultationSubmitted();
  };

  return (
    <VeskKeyboardAvoidingView>
      <ScrollView
        contentContainerStyle={styles.content}
        fsClass={replayClasses.unmask}
        keyboardShouldPersistTaps="handled"
        testID={testIDs.screens.providerScreen}
      >
        <HeadlineExtraSmallPrimaryMedium accessibilityRole="header">
          Request a Consultation
        </HeadlineExtraSmallPrimaryMedium>
        <BodyMediumRegular style={[styles.lead, support]}>
          Let us help you connect with this provider.
        </BodyMediumRegular>
        {INPUTS.map(({ name, ...input }) => (
          <TextInput
            key={name}
            {...input}
            accessibilityLabel={input.placeholder}
            value={fields[name]}
            error={form.errors[name]}
            onChangeText={(text) => setField(name, text)}
            onBlur={() => form.check(name)}
            fsClass={replayClasses.mask}
            testID={testIDs.inputs[name]}
          />
        ))}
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
          disabled={Boolean(fieldInError) || !isProviderReady}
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
