import { useCallback, useLayoutEffect, type ComponentType } from 'react';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import type { MarketAction } from '../state/actions';

type Source<Card> = {
  fetch: () => MarketAction;
  getCards: (state: RootState) => Card[];
  isFetching: (state: RootState) => boolean;
  hasFailed: (state: RootState) => boolean;
};

/** Asks for its cards at each visit. When that fails, those of an earlier one stay. */
export const createCardsScreen = <Card,>(
  { fetch, getCards, isFetching, hasFailed }: Source<Card>,
  CardList: ComponentType<{ cards: Card[] }>,
) =>
  function CardsScreen() {
    const dispatch = useAppDispatch();
    const cards = useAppSelector(getCards);
    const isWaiting = useAppSelector(isFetching);
    const isMissing = useAppSelector(hasFailed) && cards.length === 0;
    const load = useCallback(() => void dispatch(fetch()), [dispatch]);
    useLayoutEffect(load, [load]); // before the first drawing, which would show an empty list otherwise

    if (isWaiting) return <JumpingDots />;
    return isMissing ? <TryAgain onRetry={load} /> : <CardList cards={cards} />;
  };
