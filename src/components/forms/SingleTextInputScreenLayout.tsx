import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ScrollView, type StyleProp, type TextStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { SubmitButton } from '@/components/buttons/SubmitButton';
import { VeskKeyboardAccessoryScrollView } from '@/components/inputs/VeskKeyboardAccessoryScrollView';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { useDimensions } from '@/design/layout/DimensionsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyMediumRegular, FootnoteRegular, HeadlineExtraSmallMedium } from '@/design/typography/elements';
import { isAndroid } from '@/platform/os';
import { navigate } from '@/services/navigation/navigation';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import { LegalRegistrationLinks } from './LegalRegistrationLinks';
import { ReferralChip } from './ReferralChip';

type SingleTextInputScreenLayoutProps = {
  scrollRef?: Ref<ScrollView>;
  screenTestID?: string;
  screenHeaderText?: string;
  screenHeaderTextStyle?: StyleProp<TextStyle>;
  screenSubtitleText?: string;
  screenSubtitleTextStyle?: StyleProp<TextStyle>;
  renderScreenInput: () => ReactNode;
  /** Draws a control under the field. */
  renderCallToAction?: () => ReactNode;
  onDoneText?: string;
  onDone?: () => void;
  loading?: boolean;
  disabled?: boolean;
  nextButtonTestID?: string;
  loadingTestID?: string;
  /** Takes the place of the bottom button. */
  renderAccessory?: () => ReactNode;
  showReferralChip?: boolean;
  showTermsAndConditions?: boolean;
  showLegalLinks?: boolean;
};

/** The page that asks one thing: a header, the field, and a button that stays above the keyboard. */
export function SingleTextInputScreenLayout({ scrollRef, ...props }: SingleTextInputScreenLayoutProps) {
  const { screenHeaderText, screenSubtitleText } = props;
  const { showReferralChip = true, showTermsAndConditions = false, showLegalLinks = true } = props;
  const { pages, layout } = useTheme();
  const { theme } = useElements();
  const { isXSmallDevice } = useDimensions();
  const { backgroundColor, contentColor } = pages.primary;

  const renderButton = () => (
    <SubmitButton
      title={props.onDoneText}
      loading={props.loading}
      disabled={props.disabled}
      testID={props.nextButtonTestID}
      loadingTestID={props.loadingTestID ?? testIDs.components.loadingButton}
      style={showTermsAndConditions || showLegalLinks ? styles.buttonAboveText : styles.buttonAtBottom}
      onPress={props.onDone}
    />
  );

  return (
    <View fsClass={replayClasses.unmask} style={[styles.page, { backgroundColor }]} testID={props.screenTestID}>
      <VeskKeyboardAccessoryScrollView
        ref={scrollRef}
        renderAccessory={props.renderAccessory ?? renderButton}
        showsVerticalScrollIndicator={isXSmallDevice}
      >
        {showReferralChip && <ReferralChip />}
        {screenHeaderText ? (
          <HeadlineExtraSmallMedium
            accessibilityRole="header"
            style={[
              styles.header,
              screenSubtitleText ? styles.headerAboveSubtitle : null,
              { color: contentColor },
              props.screenHeaderTextStyle,
            ]}
            testID={testIDs.components.singleTextInputScreenHeaderText}
          >
            {screenHeaderText}
          </HeadlineExtraSmallMedium>
        ) : (
          <View style={styles.noHeader} />
        )}
        {screenSubtitleText ? (
          <BodyMediumRegular
            // It can name the phone number or e-mail address that a code was sent to.
            {...{ fsClass: replayClasses.mask }}
            style={[styles.subtitle, { color: layout.singleInput.subtitleColor }, props.screenSubtitleTextStyle]}
            testID={testIDs.components.singleTextInputScreenSubtitleText}
          >
            {screenSubtitleText}
          </BodyMediumRegular>
        ) : null}
        {props.renderScreenInput()}
        {props.renderCallToAction?.()}
      </VeskKeyboardAccessoryScrollView>

      {showTermsAndConditions && <TermsLine />}
      {showLegalLinks ? (
        <LegalRegistrationLinks
          pageVariant="primary"
          style={styles.legalLinks}
          textStyle={{ color: theme.Color.Text.Neutral.Support, fontWeight: '400' }}
          linkPressSegmentSiteNavigated={{ screen: props.screenTestID ?? '' }}
        />
      ) : (
        // On the smallest phones the form needs this room.
        <SafeAreaView edges={['bottom']} style={!(isXSmallDevice && showTermsAndConditions) && styles.noLegalLinks} />
      )}
    </View>
  );
}

function TermsLine() {
  const { theme } = useElements();
  const { isSmallDevice } = useDimensions();
  return (
    <FootnoteRegular
      accessibilityRole="link"
      style={[styles.terms, !isSmallDevice && styles.termsRaised, { color: theme.Color.Text.Neutral.Support }]}
      onPress={() => navigate('TermsAndConditionsScreen')}
    >
      By clicking “Create Account”, you agree to the{'\u00a0'}
      <FootnoteRegular style={[styles.underlined, { color: theme.Color.Text.Neutral.Support }]}>
        Vesk Terms & Conditions
      </FootnoteRegular>{' '}
      and confirm you are 18 or over.
    </FootnoteRegular>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { marginTop: 16, marginBottom: 16 },
  headerAboveSubtitle: { marginBottom: 12 },
  noHeader: { height: 32 },
  subtitle: { marginTop: 6, marginBottom: 16, lineHeight: 24 },
  buttonAboveText: { marginBottom: isAndroid ? 8 : 16 },
  buttonAtBottom: { marginBottom: -16 },
  terms: { paddingHorizontal: 32, paddingBottom: 32, textAlign: 'center' },
  termsRaised: { marginTop: -8 },
  underlined: { textDecorationLine: 'underline' },
  legalLinks: { paddingHorizontal: 32, paddingBottom: 64 },
  noLegalLinks: { height: 64 },
});
