import React from 'react';
import { Text, View } from 'react-native';
import { string } from '@core/utils/string';
import { appStyles, createThemedStyles } from '@/theme';
import { InfoCard, wavePositions } from './InfoCard';
import { ReadMore } from './ReadMore';

const LONGEST = 100;

/** What the property's company wants to say about payments. Empty if there is no memo. */
export function PaymentSummaryMemo({ memo, propertyName }: { memo?: string; propertyName?: string }) {
  if (!memo) return null;
  const { doveGray, primaryBright } = appStyles.color;
  const backgroundColor = appStyles.theme.isDefault() ? primaryBright : doveGray;
  return (
    <View>
      <View style={[styles.accent, { backgroundColor }]} />
      <InfoCard wavePosition={wavePositions.NONE}>
        <View style={styles.box}>
          <Text style={styles.text}>{string.shortenAndFormatString(memo, LONGEST)}</Text>
          {memo.length > LONGEST && (
            <ReadMore titleText={propertyName && `Message from ${propertyName}`} text={memo} />
          )}
        </View>
      </InfoCard>
    </View>
  );
}

const { dimension, radius, space, text } = appStyles;
const styles = createThemedStyles({
  accent: {
    position: 'absolute',
    top: space.l,
    bottom: space.l,
    right: 0.08 * dimension.fullWidth - space.xs, // a strip beside the card
    width: space.m,
    borderRadius: radius.s,
  },
  box: { minHeight: 0.138 * dimension.fullHeight, justifyContent: 'center', padding: space.m, gap: space.s },
  text: text.caption,
});
