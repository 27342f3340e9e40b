import { useLayoutEffect, type ComponentType } from 'react';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useStoreData } from '@/store/hooks/server';
import type { RootState } from '@/store/state';
import type { MarketAction } from '../state/actions';

type Source<Card> = {
  fetch: () => MarketAction;
  getCards: (state: RootState) => Card[] | undefined;
  isFetching: (state: RootState) => boolean;
  hasFailed: (state: RootState) => boolean;
};

/** Fetches its cards at each visit. When that fails, it shows those of the last visit. */
export const createCardsScreen = <Card,>(
  { fetch, getCards, isFetching, hasFailed }: Source<Card>,
  CardList: ComponentType<{ cards: Card[] }>,
) =>
  function CardsScreen() {
    const dispatch = useAppDispatch();
    const isWaiting = useAppSelector(isFetching);
    const get = (state: RootState) => (isWaiting ? undefined : getCards(state));
    const cards = useStoreData({ get, hasFailed, fetch });
    useLayoutEffect(() => void dispatch(fetch()), [dispatch]); // before the first paint, which would show the old cards
    return (
      <WhenLoaded answer={cards} failure="Something went wrong.">
        {(loaded) => <CardList cards={loaded} />}
      </WhenLoaded>
    );
  };
