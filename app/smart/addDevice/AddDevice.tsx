import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavigation } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import type { ProgressBarHandle } from '@core/views/loading/ProgressBar';
import { Swiper, type SwiperHandle } from '@core/views/pictures/Swiper';
import { ThemedProgressBar } from '@/components/loading/ThemedProgressBar';
import { BackgroundWithTriangles } from '@/components/screens/BackgroundWithTriangles';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { addDeviceAction } from '../state/addDevice/actions';
import { devicesSelector } from '../state/devices/selectors';
import { Checklist } from './Checklist';
import { ChooseDevice } from './ChooseDevice';
import { NameDevice } from './NameDevice';
import { Page } from './Page';
import { SetupInstructions } from './SetupInstructions';
import { RunTest, TestConfirmation } from './Test';

/** One more than there are pages, so that the bar is never full. */
const STEPS = 7;

export default function AddDevice() {
  const hasNoHub = useAppSelector(devicesSelector.hasNoHub);
  const { top } = useSafeAreaInsets();
  return (
    <BackgroundWithTriangles showRightTriangle={false}>
      <View style={{ height: top }} />
      {hasNoHub ? <NoHub /> : <Wizard />}
    </BackgroundWithTriangles>
  );
}

function NoHub() {
  const navigation = useNavigation();
  return (
    <Page
      onBack={() => navigation.goBack()}
      headerText="Your Home Has No Hub Yet"
      description="Devices connect through a hub. Please contact your property manager to get one."
      buttons={[{ buttonText: 'Got It' }]}
    />
  );
}

/** The search ends whenever the wizard closes. */
function Wizard() {
  const dispatch = useAppDispatch();
  const [profileId, setProfileId] = useState<Id>('');
  const bar = useRef<ProgressBarHandle>(null);
  const pager = useRef<SwiperHandle>(undefined);
  const shown = useRef(0);

  useEffect(() => {
    dispatch(addDeviceAction.clearConnectedDevice());
    return () => void dispatch(addDeviceAction.cancelConnectDevice());
  }, [dispatch]);

  /** Ignores a second press, which comes from a page that is no longer shown. */
  const move = (from: number, by: 1 | -1) => () => {
    if (shown.current === from) pager.current?.scrollBy(by);
  };
  const moves = (page: number) => ({ goNext: move(page, 1), goBack: move(page, -1) });
  return (
    <>
      <ThemedProgressBar ref={bar} numberOfSteps={STEPS} />
      <Swiper
        onMounted={(handle) => {
          pager.current = handle;
        }}
        onIndexChanged={(index) => {
          shown.current = index;
          bar.current?.step(index);
        }}
      >
        <Checklist {...moves(0)} />
        <ChooseDevice {...moves(1)} selectedId={profileId} onSelect={setProfileId} />
        <SetupInstructions {...moves(2)} profileId={profileId} />
        <RunTest {...moves(3)} profileId={profileId} />
        <TestConfirmation {...moves(4)} profileId={profileId} />
        <NameDevice profileId={profileId} />
      </Swiper>
    </>
  );
}
