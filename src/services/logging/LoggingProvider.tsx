import { createContext, use, useEffect, useState, type ReactNode } from 'react';

import { createFlowSpans } from './flowSpans';
import { logError, logInfo, logWarn, startDDAction, stopDDAction, trackDDAction, trackDDError } from './log';

const logFunctions = {
  logInfo,
  logWarn,
  logError,
  trackDDAction,
  startDDAction,
  stopDDAction,
  trackDDError,
};

export type LoggingContextValue = typeof logFunctions & ReturnType<typeof createFlowSpans>;

const doNothing = () => {};
const doNothingLater = async () => {};

export const LoggingContext = createContext<LoggingContextValue>({
  logInfo: doNothing,
  logWarn: doNothing,
  logError: doNothing,
  trackDDAction: doNothing,
  startDDAction: doNothing,
  stopDDAction: doNothing,
  trackDDError: doNothing,
  startDDSpan: doNothingLater,
  stopDDSpan: doNothingLater,
  clearAllSpans: doNothingLater,
  trackVantroFlowStart: doNothing,
  trackVantroFlowEnd: doNothing,
  trackDeeplinkFlowStart: doNothing,
  trackDeeplinkFlowEnd: doNothing,
});

export const useLogger = () => use(LoggingContext);

export function LoggingProvider({ children }: { children: ReactNode }) {
  const [logger] = useState(() => ({ ...logFunctions, ...createFlowSpans() }));

  useEffect(() => () => void logger.clearAllSpans(), [logger]);

  return <LoggingContext value={logger}>{children}</LoggingContext>;
}
