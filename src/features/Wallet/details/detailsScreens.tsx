import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { getColorForStatus } from '@/components/lists/TableCellView';
import { HeaderTitle } from '@/components/navigation/HeaderTitle';
import { useRouteParams } from '@/services/navigation/useRouteParams';

import { DetailsPage } from './DetailsPage';
import { OLDER, POINT_ACTIVITY, TREATMENT } from './variants';

export function PointActivitiesListItemDetailsScreen() {
  const details = useRouteParams('PointActivitiesListItemDetailsScreen');
  return <DetailsPage variant={POINT_ACTIVITY} details={details} />;
}

export function TreatmentHistoryItemDetailsScreen() {
  const details = useRouteParams('TreatmentHistoryItemDetailsScreen');
  return <DetailsPage variant={TREATMENT} details={details} />;
}

/** No screen opens it any more. Its status stands in the navigator's header. */
export function HistoryItemDetailsScreen() {
  const navigation = useNavigation();
  const details = useRouteParams('HistoryItemDetailsScreen');
  const { status } = details.fields;

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <HeaderTitle style={{ color: getColorForStatus(status) }}>{status}</HeaderTitle>,
    });
  }, [navigation, status]);

  return <DetailsPage variant={OLDER} details={details} />;
}
