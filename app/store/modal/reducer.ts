import type { ModalAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    modal: ModalState;
  }
  interface SliceActions {
    modal: ModalAction;
  }
}

export type ModalState = { isVisible: boolean; mainText?: string; subText?: string };

const initialState: ModalState = { isVisible: false };

export function modalReducer(state = initialState, action: ModalAction): ModalState {
  switch (action.type) {
    case 'SHOW_MODAL':
      return { isVisible: true, mainText: action.text.main, subText: action.text.sub };
    case 'HIDE_MODAL':
      return { ...state, isVisible: false }; // the texts stay while the modal fades out
    default:
      return state;
  }
}
