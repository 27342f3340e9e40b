import type { RootState } from '../state';

export const getModalInfo = (state: RootState) => state.modal;
