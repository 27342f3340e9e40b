import type { ComponentType } from 'react';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useFreshStoreData, type StoreData } from '@/store/hooks/server';

/** Fetches its cards at each visit. When that fails, it shows those of the last visit. */
export const createCardsScreen = <Card,>(
  source: StoreData<Card[]>,
  CardList: ComponentType<{ cards: Card[] }>,
) =>
  function CardsScreen() {
    return (
      <WhenLoaded answer={useFreshStoreData(source)} failure="Something went wrong.">
        {(cards) =>
          cards.length > 0 ? (
            <CardList cards={cards} />
          ) : (
            <EmptyBackgroundWithMessage message="There are currently no offers" />
          )
        }
      </WhenLoaded>
    );
  };
