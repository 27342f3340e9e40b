import { useState } from 'react';
import { Image, View } from 'react-native';
import type { PaymentOptionFlags } from '@core/api/types';
import { Overlay } from '@core/views/overlays/overlay';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { Bar } from '../../../parts/Bar';
import { ExitButton } from '../../../parts/ExitButton';
import { ScrollViewWithAnimatedHeader } from '../../../parts/ScrollViewWithAnimatedHeader';
import { BalanceCheckNote } from '../BalanceCheckNote';
import { CheckCard } from './CheckCard';

type Props = {
  image: string;
  isUnreadable?: boolean;
  paymentOptions: PaymentOptionFlags;
  onTakePhoto: () => void;
  onContinue: () => void;
  /** Only for Android's own back button. */
  onBack: () => void;
};

/** Shows the photo before its numbers are read. An unreadable one has to be taken again. */
export function Preview({ image, isUnreadable, paymentOptions, onTakePhoto, onContinue, onBack }: Props) {
  const [isLarge, setLarge] = useState(false);
  return (
    <ScrollViewWithAnimatedHeader
      title="Preview Check Image"
      renderHeader={() => <Bar />}
      onBackPress={onBack}
      footer={
        <View style={styles.buttons}>
          <OutlinedButton text="Retake Photo" width={BUTTON} onPress={onTakePhoto} />
          <SolidButton text="Continue" width={BUTTON} disabled={isUnreadable} onPress={onContinue} />
        </View>
      }
    >
      <View style={styles.body}>
        <CheckCard isUnreadable={isUnreadable}>
          <Image source={{ uri: image }} resizeMode="contain" style={styles.image} />
          {!isUnreadable && (
            <UnderlinedTextButton
              text="View Larger Image"
              containerStyle={styles.link}
              onPress={() => setLarge(true)}
            />
          )}
        </CheckCard>
      </View>
      <ExitButton />
      {paymentOptions.plaidBalanceChecks && <BalanceCheckNote />}
      {isLarge && <LargeImage image={image} onClose={() => setLarge(false)} />}
    </ScrollViewWithAnimatedHeader>
  );
}

/** Rotated to fill the screen. */
const LargeImage = ({ image, onClose }: { image: string; onClose: () => void }) => (
  <Overlay onBack={onClose} label="Check Image">
    <View style={styles.large}>
      <Image source={{ uri: image }} resizeMode="contain" style={styles.turned} />
      <View style={styles.close}>
        <TouchableImage
          imageSource="close"
          accessibilityLabel="Close"
          imageStyle={styles.cross}
          onPress={onClose}
        />
      </View>
    </View>
  </Overlay>
);

const { dimension, space } = appStyles;
const BUTTON = (dimension.fullWidth - 2 * space.l - space.m) / 2;
const styles = createThemedStyles({
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  body: { flexGrow: 1 },
  image: { width: '100%', height: 0.36 * dimension.fullWidth },
  link: { alignSelf: 'center' },
  large: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
  turned: { width: dimension.fullHeight, height: dimension.fullWidth, transform: [{ rotate: '90deg' }] },
  close: {
    position: 'absolute',
    right: space.l,
    bottom: space.xl,
    padding: space.s,
    borderRadius: appStyles.radius.round,
    backgroundColor: 'black',
  },
  cross: { width: 32, height: 32, tintColor: 'white' },
});
