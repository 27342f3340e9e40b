import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { useAsync } from '@core/hooks/useAsync';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';

/** Calls the service as the signed-in resident; what went wrong is said in the message bar. */
function useSurveyService() {
  const dispatch = useAppDispatch();
  const token = useAppSelector(authSelector.getToken);
  const showWith = (text: (error: Error) => string) => (error: Error) =>
    void dispatch(messageAction.showMessage(text(error)));
  return { token, showWith };
}

export function useGetSurveys() {
  const { token, showWith } = useSurveyService();
  return useAsync({
    promiseFn: () => api.getSurveys(token),
    onReject: showWith(appMessages.failedToFetchSurveys),
  }).data;
}

export function useDismissSurvey() {
  const { token, showWith } = useSurveyService();
  return useAsync({
    deferFn: (id: Id) => api.dismissSurvey(token, id),
    onReject: showWith(appMessages.failedToDismissSurvey),
  }).run;
}

export function useSubmitSurvey() {
  const { token, showWith } = useSurveyService();
  return useAsync({
    deferFn: (id: Id, rating: number, feedback: string) => api.submitSurvey(token, id, rating, feedback),
    onReject: showWith(appMessages.failedToSubmitSurvey),
  }).run;
}
