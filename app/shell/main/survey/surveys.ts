import { api } from '@core/api';
import { useServerAction, useServerData } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';

export const useGetSurveys = () => useServerData(api.getSurveys, appMessages.failedToFetchSurveys).data;

export const useDismissSurvey = () =>
  useServerAction(api.dismissSurvey, { explain: appMessages.failedToDismissSurvey })[0];

export const useSubmitSurvey = () =>
  useServerAction(api.submitSurvey, { explain: appMessages.failedToSubmitSurvey })[0];
