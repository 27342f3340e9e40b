import { FullSheet } from '../parts/FullSheet';
import { JoinFlexPay } from './JoinFlexPay';

type Props = { isVisible: boolean; onClose: () => void };

/** The sign-up in a sheet. */
export const FlexPaySignupSheet = ({ isVisible, onClose }: Props) => (
  <FullSheet isVisible={isVisible} onClose={onClose}>
    <JoinFlexPay onClose={onClose} />
  </FullSheet>
);
