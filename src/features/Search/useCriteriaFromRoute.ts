import { useEffect, useEffectEvent } from 'react';

import { useRouteParams } from '@/services/navigation/useRouteParams';

import { useSearchFilterContext } from './SearchFilterProvider';

/** Sets the criteria that another page has opened the search with. */
export function useCriteriaFromRoute() {
  const params = useRouteParams('SearchScreen');
  const filters = useSearchFilterContext();

  const selectProduct = useEffectEvent((slug: string) => {
    const product = filters.productFilters.find(({ slugName }) => slugName === slug);
    if (!product) return;
    filters.clearFilter();
    filters.setProducts([product]);
  });
  const areProductsKnown = filters.productFilters.length > 0;
  useEffect(() => {
    if (params.selectedProductSlug && areProductsKnown) selectProduct(params.selectedProductSlug);
  }, [params.selectedProductSlug, areProductsKnown]);

  const setFilters = useEffectEvent(({ searchFilters }: typeof params) => {
    const { moreFilters, distance } = searchFilters ?? {};
    if (moreFilters || distance) filters.clearFilter();
    if (moreFilters) filters.setMoreFilters(moreFilters);
    if (distance) filters.setDistance(distance);
  });
  useEffect(() => setFilters(params), [params]);
}
