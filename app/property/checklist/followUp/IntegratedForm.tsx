import { useState } from 'react';
import { api } from '@core/api';
import type { Id, IntegratedWorkOrderAnswer, WorkOrderOption } from '@core/api/types';
import { DropDown } from '@/components/fields/DropDown';
import type { ChosenNode } from '@/components/overlays/NestedListDialog';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { handInAction } from '../state/handIn/actions';
import type { ChecklistRoom } from '../state/rooms/readRooms';
import { FollowUpScreen } from './FollowUpScreen';

type Props = { checklistId: Id; rooms: readonly ChecklistRoom[] };

/** Questions of the property's work-order system. All are shown, also those that depend on others in a work order. */
export function IntegratedForm({ checklistId, rooms }: Props) {
  const dispatch = useAppDispatch();
  const unitId = useAppSelector(unitSelector.getUnitId);
  const questions = useServerData(
    () => api.getWorkOrderQuestions(unitId),
    appMessages.failedToFetchIntegratedQuestions,
  );
  const [chosen, setChosen] = useState<Readonly<Record<string, ChosenNode>>>({});

  const toAnswer = (question: WorkOrderOption): IntegratedWorkOrderAnswer => ({
    residentChecklistId: checklistId,
    optionDisplayName: question.option_display_name,
    optionName: question.option_name,
    optionType: question.next_level_name,
    selectedAttributeName: chosen[question.option_name]?.name ?? '',
    selectedAttributeId: chosen[question.option_name]?.id ?? '',
  });
  return (
    <WhenLoaded answer={questions} failure="The questions could not be loaded.">
      {({ options = [] }) => (
        <FollowUpScreen
          rooms={rooms}
          onFinish={() => dispatch(handInAction.answerFollowUp(checklistId, options.map(toAnswer)))}
        >
          {options.map(({ option_name, option_display_name, next_level = [] }) => (
            <DropDown
              nested
              key={option_name}
              title={option_display_name}
              defaultText="Select one"
              options={next_level}
              value={chosen[option_name]?.name}
              disabled={next_level.length === 0}
              onSelect={(choice) => setChosen((before) => ({ ...before, [option_name]: choice }))}
            />
          ))}
        </FollowUpScreen>
      )}
    </WhenLoaded>
  );
}
