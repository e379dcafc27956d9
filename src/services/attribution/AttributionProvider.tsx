import { createContext, use, useState, type ReactNode } from 'react';

type ReferringUserCode = [referringUserCode: string, setReferringUserCode: (code: string) => void];

const AttributionContext = createContext<ReferringUserCode>(['', () => {}]);

/** The code of the member who sent this one here by a link; empty when nobody did. */
export const useReferringUserCode = () => use(AttributionContext);

/** Keeps what links tell about where a member came from. */
export function AttributionProvider({ children }: { children: ReactNode }) {
  const [code, setCode] = useState('');
  return <AttributionContext value={[code, setCode]}>{children}</AttributionContext>;
}
