import React from 'react';
import { StatusModal } from '@core/views/overlays/StatusModal';
import { useAppSelector } from '@/store/hooks';
import { getModalInfo } from '@/store/modal/selectors';

type Props = Omit<React.ComponentProps<typeof StatusModal>, 'isVisible' | 'mainText' | 'subText'>;

/** Shows the text of `showModal` until `hideModal`. */
export const ModalContainer = (props: Props) => <StatusModal {...props} {...useAppSelector(getModalInfo)} />;
