import { DetailsContent, type ContentProps } from './DetailsContent';
import { SectionTable, type TableProps } from './SectionTable';
import { DetailsTrayHeader, type TrayHeaderProps } from './trayHeaders';
import { OLDER, POINT_ACTIVITY, TREATMENT } from './variants';

export const PointActivitiesListItemDetailsTrayHeader = (props: TrayHeaderProps) => (
  <DetailsTrayHeader {...props} variant={POINT_ACTIVITY} />
);

export const PointActivitiesListItemDetailsTrayContent = (props: ContentProps) => (
  <DetailsContent {...props} variant={POINT_ACTIVITY} />
);

export const PointActivitiesListItemDetailsTraySectionTable = (props: TableProps) => (
  <SectionTable {...props} variant={POINT_ACTIVITY} />
);

export const TreatmentHistoryItemTrayHeader = (props: TrayHeaderProps) => (
  <DetailsTrayHeader {...props} variant={TREATMENT} />
);

export const TreatmentHistoryItemTrayContent = (props: ContentProps) => (
  <DetailsContent {...props} variant={TREATMENT} />
);

export const TreatmentHistoryItemSectionTable = (props: TableProps) => <SectionTable {...props} variant={TREATMENT} />;

export const HistoryItemTrayContent = (props: ContentProps) => <DetailsContent {...props} variant={OLDER} />;

export const HistoryItemSectionTable = (props: TableProps) => <SectionTable {...props} variant={OLDER} />;
