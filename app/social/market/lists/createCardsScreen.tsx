import type { ComponentType } from 'react';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useFreshStoreData, type StoreData } from '@/store/hooks/server';

/** Fetches its cards at each visit. When that fails, it shows those of the last visit. */
export const createCardsScreen = <Card,>(
  source: StoreData<Card[]>,
  CardList: ComponentType<{ cards: Card[] }>,
) =>
  function CardsScreen() {
    return (
      <WhenLoaded answer={useFreshStoreData(source)} failure="Something went wrong.">
        {(cards) => <CardList cards={cards} />}
      </WhenLoaded>
    );
  };
