/**
 * The shared package under one name, for code that was written against it. The app's own code imports from the
 * modules: this index loads all of them at once.
 */
export { Banner, BannerDetailLabel, BannerDetailTitle, BannerDivider, BannerHeader } from './banners/Banner';
export { ContainedButton } from './buttons/ContainedButton';
export { SmallButtonContained } from './buttons/SmallButtonContained';
export { TransparentButton } from './buttons/TransparentButton';
export { DialogCard } from './cards/DialogCard';
export { SegmentedControl, SegmentLabel } from './inputs/SegmentedControl';
export {
  AbsoluteFullScreen,
  absoluteFullScreenStyle,
  ContentLayout,
  HorizontalMargins,
  HorizontalMarginsSmall,
  VerticalSeparator,
} from '@/design/layout/layout';
export { DefaultTheme } from '@/design/theme/DefaultTheme';
export { ThemeProvider, useTheme } from '@/design/theme/ThemeProvider';
export { veskColors } from '@/design/theme/veskColors';
export { H1, H2, H3, H4, H5, H6, P } from '@/design/typography/headings';
export {
  OSTREL_URLS,
  TREMACOR_URLS,
  VESK_SUPPORT,
  VESK_URL_FRAGMENTS,
  VESK_URL_PATHS,
  VESK_URLS,
} from '@/services/config/links';
export { WALLET_2_PROFILE_QUERY, WALLET_PROFILE_QUERY } from '@/services/wallet/documents';
export { strings } from '@/shared/copy';
export {
  createForgotPasswordFormMachine,
  createLoginFormMachine,
  createPhoneNumberFormMachine,
  createRegistrationFormMachine,
  createResetPasswordFormMachine,
  createUpdateEmailAddressFormMachine,
  createUpdatePhoneNumberFormMachine,
  loginFormSchema,
} from '@/shared/forms/accountForms';
export {
  createStateMachine,
  defaultEventMap,
  FormActions,
  FormEvents,
  FormServices,
  FormStates,
  pluckValidationErrors,
  runValidation,
  validatedSuccess,
  validatedSuccesses,
} from '@/shared/forms/createStateMachine';
export { hipaaMachine } from '@/shared/forms/hipaaMachine';
export { loginEmailTooManyAttemptsError, loginError, loginPhoneTooManyAttemptsError } from '@/shared/forms/loginErrors';
export { passwordInputErrors } from '@/shared/forms/passwordRules';
export {
  birthDateValidation,
  birthdayValidation,
  codeRecoveryValidationMessage,
  dateValidation,
  emailOrPhoneNumberValidation,
  emailOrPhoneNumberValidationMessage,
  emailValidation,
  emailValidationMessage,
  fieldRequiredMessage,
  nameValidation,
  passwordValidation,
  phoneNumberNANPValidation,
  phoneNumberValidation,
  phoneNumberValidationMessage,
  twelveHourTimeValidation,
  validVerificationCodeLength,
  verficationCodeValidationMessage,
  verificationCodeValidation,
  zipCodeValidation,
} from '@/shared/forms/validation';
export { useInterval } from '@/shared/hooks/useInterval';
export {
  getMigrationActivityDisplayData,
  getMigrationFromLegacyActivities,
  isMigration,
} from '@/shared/wallet/migrationLines';
export {
  formatTreatmentHistoryLabels,
  getConnectionData,
  getFinancingLineItem,
  getPointsCapErrorProductUnit,
  getProductData,
  isPatientTransaction,
  isPatientTransactionProductASample,
} from '@/shared/wallet/transactionLines';
