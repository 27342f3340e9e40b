import type { ActionsOf } from '@core/store/actionCreator';

export type ModalText = { main?: string; sub?: string };
/** Without `autoHide` the modal stays until `hideModal`. */
export type ModalConfig = { autoHide: false } | { autoHide: true; delay: number };

export const modalAction = {
  showModal: (text: ModalText, config: ModalConfig = { autoHide: true, delay: 1500 }) =>
    ({ type: 'SHOW_MODAL', text, config }) as const,
  hideModal: () => ({ type: 'HIDE_MODAL' }) as const,
};

export type ModalAction = ActionsOf<typeof modalAction>;
