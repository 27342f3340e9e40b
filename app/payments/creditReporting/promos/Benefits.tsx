import { Text, View } from 'react-native';
import { browser } from '@core/services/browser';
import { Icon } from '@core/views/pictures/Icon';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { lcFaqUrl } from '@/vocabulary/appConstants';

type Props = {
  benefits: readonly { title: string; text: string }[];
  checkColor: string;
  backgroundColor: string;
};

/** The benefits, with a link to more information. */
export const Benefits = ({ benefits, checkColor, backgroundColor }: Props) => (
  <View style={[styles.band, { backgroundColor }]}>
    {benefits.map(({ title, text: more }, index) => (
      <View key={title} style={styles.benefit}>
        <Icon name="checkmark-circle" size={28} color={checkColor} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.text}>{more}</Text>
          {index === benefits.length - 1 && (
            <UnderlinedTextButton
              text="Learn More"
              onPress={() => browser.open(lcFaqUrl)}
              containerStyle={styles.link}
            />
          )}
        </View>
      </View>
    ))}
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  band: { padding: space.l, gap: space.l },
  benefit: { flexDirection: 'row', gap: space.m },
  texts: { flex: 1 },
  title: { ...text.rowTitle, ...text.strong },
  text: text.body,
  link: { marginTop: space.s },
});
