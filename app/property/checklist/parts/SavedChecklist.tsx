import type { ReactNode } from 'react';
import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { mimoSelector } from '../state/info/selectors';
import { type ChecklistRoom, readRooms } from '../state/rooms/readRooms';

type Checklist = { checklistId: Id; rooms: readonly ChecklistRoom[] };

/** Loads the saved checklist for the steps after the rooms, which show only what the service has. */
export function SavedChecklist({ children }: { children: (checklist: Checklist) => ReactNode }) {
  const userId = useAppSelector(authSelector.getUserId);
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const unitId = useAppSelector(unitSelector.getUnitId);
  const held = useAppSelector(mimoSelector.getChecklistInfo);
  const checklist = useServerData(async () => {
    const rooms = readRooms(await api.getMimoChecklist(userId, propertyId, unitId));
    const checklistId = rooms[0]?.residentCheckListId ?? held?.id;
    if (!checklistId) throw new Error(appMessages.noChecklist);
    return { checklistId, rooms };
  }, appMessages.failedToFetchChecklist);
  return (
    <WhenLoaded answer={checklist} failure="Your checklist could not be loaded.">
      {children}
    </WhenLoaded>
  );
}
