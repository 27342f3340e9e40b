import { Text, View } from 'react-native';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { HistoryList, type HistorySection } from '@/components/lists/HistoryList';
import { HistoryListItem } from '@/components/lists/HistoryListItem';
import { appStyles, createThemedStyles } from '@/theme';
import type { ReservationRow } from './sections';

type Props = {
  sections: readonly HistorySection<ReservationRow>[];
  /** Adds a "Cancel" link to each row. */
  cancel?: { ask: (row: ReservationRow) => void; isOver: (row: ReservationRow) => boolean };
};

export const ReservationList = ({ sections, cancel }: Props) => (
  <HistoryList
    isSection
    data={sections}
    showSeparator={false}
    renderItem={({ item }) => <Row row={item} cancel={cancel} />}
  />
);

const Row = ({ row, cancel }: { row: ReservationRow } & Pick<Props, 'cancel'>) => (
  <HistoryListItem
    circleText={row.circleText.replace(/\/(?=\d{4}$)/, '\n')}
    renderRightComponent={() => (
      <>
        <View style={styles.about}>
          <Text style={styles.title}>{row.title}</Text>
          <Text style={styles.small}>
            {row.guests}
            {row.extra && (
              <>
                {' - '}
                <Text style={styles.extra}>{row.extra}</Text>
              </>
            )}
          </Text>
        </View>
        <View style={styles.end}>
          <Text style={styles.small}>{row.time}</Text>
          {row.until && <Text style={styles.small}>{row.until}</Text>}
          {cancel && (
            <UnderlinedTextButton
              text="Cancel"
              accessibilityLabel={['Cancel', row.title, row.circleText, row.time].filter(Boolean).join(' ')}
              disabled={cancel.isOver(row)}
              onPress={() => cancel.ask(row)}
              textStyle={styles.link}
              containerStyle={[styles.linkPlace, cancel.isOver(row) && styles.off]}
            />
          )}
        </View>
      </>
    )}
  />
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  about: { flexGrow: 1, flexShrink: 1 },
  title: text.cardTitle,
  small: text.small,
  extra: { fontStyle: 'italic' },
  end: { ...appStyles.splitEnd, gap: space.s },
  link: { ...text.small, lineHeight: undefined },
  linkPlace: { alignSelf: 'flex-end' },
  off: { opacity: 0.4 },
});
