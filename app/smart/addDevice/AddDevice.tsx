import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Id } from '@core/api/types';
import type { ProgressBarHandle } from '@core/views/loading/ProgressBar';
import { Swiper, type SwiperHandle } from '@core/views/pictures/Swiper';
import { ThemedProgressBar } from '@/components/loading/ThemedProgressBar';
import { BackgroundWithTriangles } from '@/components/screens/BackgroundWithTriangles';
import { useAppDispatch } from '@/store/hooks';
import { addDeviceAction } from '../state/addDevice/actions';
import { Checklist } from './Checklist';
import { ChooseDevice } from './ChooseDevice';
import { NameDevice } from './NameDevice';
import { SetupInstructions } from './SetupInstructions';
import { RunTest, TestConfirmation } from './Test';

/** One more than there are pages, so that the bar is never full. */
const STEPS = 7;

/** The wizard that adds a device. The search ends whenever the wizard closes. */
export default function AddDevice() {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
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
    <BackgroundWithTriangles showRightTriangle={false}>
      <View style={{ height: top }} />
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
    </BackgroundWithTriangles>
  );
}
