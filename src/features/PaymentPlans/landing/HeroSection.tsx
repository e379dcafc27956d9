import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';

import { BackButton } from '@/components/buttons/BackButton';
import { veskColors } from '@/design/theme/veskColors';
import { CaptionMediumRegular } from '@/design/typography/elements';
import { CherryLogo } from '@/features/PaymentPlans/assets/marks';
import patientCheckingOut from '@/features/PaymentPlans/assets/patient-checking-out.png';

export function HeroSection({ onBackPress }: { onBackPress: () => void }) {
  return (
    <View>
      <Image source={patientCheckingOut} accessibilityLabel="Patient checking out" style={styles.picture} />
      <LinearGradient colors={['#10132000', '#141020BF']} style={styles.shade}>
        <View style={styles.credit}>
          <CaptionMediumRegular style={styles.caption}>Powered by</CaptionMediumRegular>
          <CherryLogo />
        </View>
      </LinearGradient>
      <BackButton
        backgroundColor={veskColors.darkTransparent1}
        hitSlop={8}
        iconProps={{ color: veskColors.white }}
        onPress={onBackPress}
        style={styles.back}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 222 },
  shade: { ...StyleSheet.absoluteFill, top: '50%', alignItems: 'flex-end', justifyContent: 'flex-end', padding: 16 },
  credit: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  caption: { color: veskColors.white, textTransform: 'uppercase', letterSpacing: 1 },
  back: { position: 'absolute', top: 16, left: 16 },
});
