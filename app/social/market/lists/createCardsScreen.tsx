import type { ComponentType } from 'react';
import type { Id } from '@core/api/types';
import { List, type ListProps } from '@core/views/lists/List';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useFreshStoreData, type StoreData } from '@/store/hooks/server';
import { appStyles } from '@/theme';

/** Fetches its cards at each visit. When that fails, it shows those of the last visit. */
export const createCardsScreen = <Card extends { id: Id }>(
  source: StoreData<Card[]>,
  CardView: ComponentType<Card>,
  list?: Pick<ListProps<Card>, 'contentContainerStyle' | 'numColumns' | 'renderHeader'>,
) =>
  function CardsScreen() {
    return (
      <WhenLoaded answer={useFreshStoreData(source)} failure="Something went wrong.">
        {(cards) => (
          <List
            data={cards}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => <CardView {...item} />}
            style={styles.list}
            contentContainerStyle={styles.cards}
            {...list}
          />
        )}
      </WhenLoaded>
    );
  };

const { color, space } = appStyles;
const styles = {
  list: { flex: 1, backgroundColor: color.screenBg },
  cards: { alignItems: 'center', gap: space.l, paddingVertical: space.m },
} as const;
