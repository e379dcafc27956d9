import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { PlaceHolderLoader } from '@/components/skeletons/PlaceHolderLoader';
import type { PagedResult } from '@/services/graphql/usePagedQuery';

interface LoadMoreFooterProps {
  paging: Pick<PagedResult<unknown>, 'loading' | 'hasMore' | 'isLoadingMore' | 'loadMore'>;
  /** The outline of the row that is on its way. */
  rowLoader: ReactNode;
  buttonTestID?: string;
  buttonLoaderTestID?: string;
  style?: StyleProp<ViewStyle>;
}

/** The end of a list that `usePagedQuery` fills. */
export function LoadMoreFooter({ paging, rowLoader, buttonTestID, buttonLoaderTestID, style }: LoadMoreFooterProps) {
  const { loading, hasMore, isLoadingMore, loadMore } = paging;

  return (
    <View style={style}>
      {isLoadingMore && rowLoader}
      {hasMore && (
        <View style={styles.button}>
          {isLoadingMore ? (
            <PlaceHolderLoader shape="Button" testID={buttonLoaderTestID} />
          ) : (
            <ContainedButton
              type="outline"
              title="Load More"
              loading={loading}
              onPress={loadMore}
              style={styles.corners}
              testID={buttonTestID}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 24 }, corners: { borderRadius: 8 } });
