import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { BodySmallRegular } from '@/design/typography/elements';

const PREVIEW_LENGTH = 112;

export function ProviderAboutSection({ about }: { about?: string | null }) {
  const color = useTheme().providers.details.connect.disclaimerTextColor;
  const [isExpanded, setExpanded] = useState(false);
  if (!about) return null;

  const isLong = about.length > PREVIEW_LENGTH;
  return (
    <BodySmallRegular style={[styles.text, { color }]}>
      {isLong && !isExpanded ? `${about.slice(0, PREVIEW_LENGTH)}...` : about}{' '}
      {isLong && (
        <BodySmallRegular accessibilityRole="link" onPress={() => setExpanded(!isExpanded)} style={styles.link}>
          {isExpanded ? 'Read less' : 'Read more'}
        </BodySmallRegular>
      )}
    </BodySmallRegular>
  );
}

const styles = StyleSheet.create({ text: { marginTop: 16 }, link: { textDecorationLine: 'underline' } });
