import { monitoring as service } from '@/platform/monitoring';
import type { Monitoring } from '@/platform/monitoring/types';
import { redact } from '@/services/linking/redact';

import { withoutAnswers } from './withoutAnswers';

const methods = Object.entries(service) as [string, (...input: unknown[]) => unknown][];

/** The monitoring service, to which goes neither an error's answer nor an address with a token or a phone number in it. */
export const monitoring = Object.fromEntries(
  methods.map(([name, method]) => [
    name,
    (...input: unknown[]) => method(...input.map((part) => redact(withoutAnswers(part)))),
  ]),
) as Monitoring;
