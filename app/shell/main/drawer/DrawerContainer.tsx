import { useEffect } from 'react';
import { useDrawerStatus } from '@react-navigation/drawer';
import { Layer } from '@core/views/overlays/Layer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { profileAction } from '@/store/profile/actions';
import { profileSelector } from '@/store/profile/selectors';
import { setupSelector } from '@/store/setup/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { Drawer } from './Drawer';
import { getDrawerItems } from './items';

/** The side menu: who is signed in, and the way to the account and to help. */
export default function DrawerContainer({ close }: { close: () => void }) {
  const dispatch = useAppDispatch();
  const isOpen = useDrawerStatus() === 'open';
  useEffect(() => {
    dispatch(profileAction.fetchProfile());
  }, [dispatch]);
  return (
    <Layer covered={!isOpen} dialog={isOpen || undefined} label="Menu" style={styles.fill}>
      <Drawer
        firstName={useAppSelector(profileSelector.getUserFirstName)}
        unitName={useAppSelector(unitSelector.getUnitName)}
        avatar={useAppSelector(profileSelector.getUserProfilePicUrl)}
        items={getDrawerItems(useAppSelector(setupSelector.isPaymentOnly))}
        close={close}
      />
    </Layer>
  );
}

const styles = { fill: { flex: 1 } };
