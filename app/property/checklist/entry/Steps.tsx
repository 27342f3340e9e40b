import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';

const steps = [
  {
    title: 'Walk-through & Approve',
    body: 'For each room you will provide a rating and add notes and photos for each item that needs attention. ',
  },
  {
    title: 'Review & E-Sign',
    body: 'Once you complete your walk-through you will sign your checklist and it gets submitted to your Property Manager.',
  },
  {
    title: 'Maintenance',
    body: 'If there are any items that require some attention you can note your preferences for maintenance to visit your home and get them taken care of.',
  },
];

export const Steps = () =>
  steps.map((step, index) => (
    <Fragment key={step.title}>
      {index > 0 && <Line />}
      <CheckListItem number={index + 1} {...step} />
    </Fragment>
  ));

const CheckListItem = ({ number, title, body }: { number: number; title: string; body: string }) => (
  <View style={styles.item}>
    <Text style={styles.number}>{number}.</Text>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.body}>{body}</Text>
    </View>
  </View>
);

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  item: { flexDirection: 'row', gap: space.m, paddingVertical: space.s },
  number: { ...text.amount, minWidth: 0.9 * text.amount.fontSize, color: theme.accentDark25 },
  texts: { flex: 1, gap: space.xs },
  title: text.rowTitle,
  body: text.body,
});
