import { createContext, use, useState, type ReactNode } from 'react';

type ConsumerIds = {
  /** The member id, known once the profile has loaded. */
  veskId: string | undefined;
  /** The id that analytics gave this installation. */
  anonymousId: string | null;
};

type ConsumerIdOperations = {
  setVeskId: (id: string | undefined) => void;
  /** The member id at the moment of the call, for code that outlives a render. */
  getVeskId: () => string | undefined;
  setAnonymousId: (id?: string | null) => void;
  clearConsumerIds: () => void;
};

export type ConsumerIdContextValue = ConsumerIds & ConsumerIdOperations;

const NO_IDS: ConsumerIds = { veskId: undefined, anonymousId: null };

export const ConsumerIdContext = createContext<ConsumerIdContextValue>({
  ...NO_IDS,
  setVeskId: () => {},
  getVeskId: () => undefined,
  setAnonymousId: () => {},
  clearConsumerIds: () => {},
});

export const useConsumerId = () => use(ConsumerIdContext);

type Publish = (next: (ids: ConsumerIds) => ConsumerIds) => void;

function createOperations(publish: Publish): ConsumerIdOperations {
  let latestVeskId: string | undefined;
  return {
    setVeskId(id) {
      latestVeskId = id;
      publish((ids) => (ids.veskId === id ? ids : { ...ids, veskId: id }));
    },
    getVeskId: () => latestVeskId,
    setAnonymousId(id) {
      const anonymousId = id || null;
      publish((ids) => (ids.anonymousId === anonymousId ? ids : { ...ids, anonymousId }));
    },
    clearConsumerIds() {
      latestVeskId = undefined;
      publish(() => NO_IDS);
    },
  };
}

export function ConsumerIdProvider({ children }: { children: ReactNode }) {
  const [ids, setIds] = useState(NO_IDS);
  const [operations] = useState(() => createOperations(setIds));

  return <ConsumerIdContext value={{ ...ids, ...operations }}>{children}</ConsumerIdContext>;
}
