import { createContext, use, useState, type ReactNode } from 'react';

import { useTryAgain } from '@/services/connectivity/useTryAgain';

import { INITIAL_CRITERIA, type SearchCriteria, type SearchFilterOption } from './criteria';
import { useProviderSearchProducts, useProviderSearchTreatmentAreas } from './filterOptions';

const createOperations = (change: (changes: Partial<SearchCriteria>) => void) => ({
  setDistance: (distance: number) => change({ distance }),
  setProducts: (products: SearchFilterOption[]) => change({ products }),
  setTreatmentAreas: (treatmentAreas: SearchFilterOption[]) => change({ treatmentAreas }),
  setMoreFilters: (moreFilters: SearchFilterOption[]) => change({ moreFilters }),
  setSortColumn: (sortColumn: SearchCriteria['sortColumn']) => change({ sortColumn }),
  clearFilter: () => change(INITIAL_CRITERIA),
});

export type SearchFilterContextValue = {
  /** What can be chosen; empty until loaded. */
  productFilters: SearchFilterOption[];
  treatmentAreaFilters: SearchFilterOption[];
  /** Asks again for the options that could not be loaded. */
  loadMissingFilters: () => void;
  hasFailed: boolean;
} & SearchCriteria &
  ReturnType<typeof createOperations>;

const SearchFilterContext = createContext<SearchFilterContextValue>({
  ...INITIAL_CRITERIA,
  ...createOperations(() => {}),
  productFilters: [],
  treatmentAreaFilters: [],
  loadMissingFilters: () => {},
  hasFailed: false,
});

export const useSearchFilterContext = () => use(SearchFilterContext);

/** Keeps the criteria of the provider search while the app runs, also over a logout. */
export function SearchFilterProvider({ children }: { children: ReactNode }) {
  const [criteria, setCriteria] = useState(INITIAL_CRITERIA);
  const products = useProviderSearchProducts();
  const areas = useProviderSearchTreatmentAreas();
  const hasFailed = products.hasFailed || areas.hasFailed;
  const loadMissingFilters = () => {
    for (const { hasFailed: isMissing, refetch } of [products, areas]) if (isMissing) refetch().catch(() => {});
  };
  useTryAgain(hasFailed, loadMissingFilters);
  const operations = createOperations((changes) => setCriteria((before) => ({ ...before, ...changes })));

  return (
    <SearchFilterContext
      value={{
        ...criteria,
        ...operations,
        productFilters: products.products,
        treatmentAreaFilters: areas.treatmentAreas,
        loadMissingFilters,
        hasFailed,
      }}
    >
      {children}
    </SearchFilterContext>
  );
}
