import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import type { ServerData } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';

type Props<Data> = { title: string; answer: ServerData<Data>; children: (data: Data) => ReactNode };

/** A part of the account with its title, which is also shown while the data are being read. */
export const Section = <Data,>({ title, answer, children }: Props<Data>) => (
  <>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <View style={answer.data === undefined && styles.waiting}>
      <WhenLoaded answer={answer} failure="This could not be loaded.">
        {children}
      </WhenLoaded>
    </View>
  </>
);

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  title: {
    ...text.sectionTitle,
    paddingHorizontal: appStyles.edge,
    paddingTop: space.l,
    paddingBottom: space.s,
  },
  waiting: { minHeight: 0.25 * dimension.fullHeight },
});
