import React, { useCallback, useRef, useState, type ComponentType } from 'react';
import { ConfirmDialog, type ConfirmDialogHandle } from './ConfirmDialog';

export type ConfirmRequest = Omit<React.ComponentProps<typeof ConfirmDialog>, 'ref' | 'onConfirmPress'> & {
  /** Called after "yes". */
  callback: () => void;
};

export type WithConfirmDialogProps = { showDialog: (request: ConfirmRequest) => void };

/** Gives a screen `showDialog`, which asks the resident before something is done. */
export const withConfirmDialog = <P extends object>(Screen: ComponentType<P & WithConfirmDialogProps>) =>
  function WithConfirmDialog(props: P) {
    const dialog = useRef<ConfirmDialogHandle>(null);
    const [request, setRequest] = useState<ConfirmRequest>();
    const showDialog = useCallback((next: ConfirmRequest) => {
      setRequest(next);
      dialog.current?.open();
    }, []);
    const { callback, ...texts } = request ?? { text: '' };
    return (
      <>
        <Screen {...props} showDialog={showDialog} />
        <ConfirmDialog ref={dialog} {...texts} onConfirmPress={callback} />
      </>
    );
  };
