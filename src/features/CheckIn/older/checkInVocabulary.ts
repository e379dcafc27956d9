export const CheckInStates = {
  idle: 'idle',
  checkIn: 'checkIn',
  loginToContinue: 'loginToContinue',
  processing: 'processing',
  error: 'error',
  checkedInAlready: 'checkedInAlready',
  checkedOut: 'checkedOut',
  notAvailable: 'notAvailable',
  preNotAvailable: 'preNotAvailable',
  success: 'success',
  resolutionPrecheck: 'resolutionPrecheck',
} as const;

export const CheckInEvents = {
  init: 'INIT',
  accepted: 'ACCEPTED',
  error: 'ERROR',
  finish: 'FINISH',
  loggedIn: 'LOGGED_IN',
  loginRequired: 'LOGIN_REQUIRED',
  precheckComplete: 'PRECHECK_COMPLETE',
  previouslyCompleted: 'PREVIOUSLY_COMPLETED',
  resolved: 'RESOLVED',
  restart: 'RESTART',
  retry: 'RETRY',
  unavailable: 'UNAVAILABLE',
  unavailablePrecheck: 'UNAVAILABLE_PRECHECK',
} as const;

export const CheckInActions = {
  beginCheckIn: 'beginCheckIn',
  endProcessing: 'endProcessing',
  enterCheckInSuccess: 'enterCheckInSuccess',
  enterPreviousCheckIn: 'enterPreviousCheckIn',
  handleCheckInTimeout: 'handleCheckInTimeout',
  notAvailablePrecheck: 'notAvailablePrecheck',
  setProcessingId: 'setProcessingId',
  setProfileSummary: 'setProfileSummary',
  setPromotion: 'setPromotion',
} as const;
