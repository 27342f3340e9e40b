import { useEffect, useEffectEvent, useState } from 'react';
import type { Wish } from '@core/api/types';
import { id } from '@core/utils/id';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { amenityAction } from '../../state/actions';
import { amenitySelector } from '../../state/selectors';

/** Sends a form's reservation, once. Nobody is told how it went after leaving the form. */
export function useReserve(onDone: () => void) {
  const dispatch = useAppDispatch();
  const [formId] = useState(id.generateId);
  const progress = useAppSelector(amenitySelector.getProgress(formId));

  const tell = useEffectEvent(() => {
    if (!progress || progress.isUnderWay) return;
    if (progress.failure) dispatch(messageAction.showMessage(progress.failure));
    else onDone();
  });
  useEffect(() => tell(), [progress]);

  const reserve = (wish: Wish, waiverUuid?: string) =>
    void dispatch(amenityAction.reserve(formId, wish, waiverUuid));
  return [reserve, !!progress?.isUnderWay] as const;
}
