import { StyleSheet, View } from 'react-native';

import { OfferIsi } from '@/components/content/OfferIsi';
import { veskColors } from '@/design/theme/veskColors';
import { BodySmallRegular } from '@/design/typography/elements';
import { trainingNote } from '@/features/Provider/products/trainingNote';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';
import { useLogError } from '@/services/logging/useLogError';

const ISIS = [{ slug: 'consumer_serevo' }, { slug: 'consumer_aubrine' }, { slug: 'consumer_ondira' }];

/** What must stand below the list of products. */
export function IsiContent() {
  const { isiData, loading, error } = useSafetyInformation();
  useLogError(error, { tags: { component: 'IsiContent', action: 'contentfulError' } });
  if (loading) return null;

  return (
    <View>
      <OfferIsi data={error ? undefined : isiData} isis={ISIS} textStyle={styles.isi} />
      <View style={styles.notes}>
        <BodySmallRegular style={styles.note}>{trainingNote('*This product', 'the under-eye area')}</BodySmallRegular>
        <BodySmallRegular style={styles.note}>{trainingNote('**This product', 'Temples')}</BodySmallRegular>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  isi: { textAlign: 'left' },
  notes: { gap: 4 },
  note: { lineHeight: 20, color: veskColors.gray100 },
});
