import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { edit, unlessGone } from '@/store/edits/edit';
import { call, type Routine } from '@/store/effects';
import { appMessages } from '@/vocabulary/appMessages';

/** Answers or dismisses a survey. The server then doesn't offer it any more. */
const finish = (id: Id, ask: Routine<unknown>, explain: (error: unknown) => string) =>
  edit(undefined, {
    thing: `survey ${id}`,
    ask: unlessGone(ask),
    *verify() {
      const offered = yield* call(api.getSurveys);
      return !offered.some((survey) => sameId(survey.id, id));
    },
    explain,
  });

export const dismissSurvey = (id: Id) =>
  finish(id, () => call(api.dismissSurvey, id), appMessages.failedToDismissSurvey);

export const submitSurvey = (id: Id, rating: number, feedback: string) =>
  finish(id, () => call(api.submitSurvey, id, rating, feedback), appMessages.failedToSubmitSurvey);
