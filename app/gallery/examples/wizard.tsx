import React, { useRef } from 'react';
import { Text, View } from 'react-native';
import type { ProgressBarHandle } from '@core/views/loading/ProgressBar';
import { Swiper, type SwiperHandle } from '@core/views/pictures/Swiper';
import { ActionButton } from '@/components/buttons/ActionButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { ThemedProgressBar } from '@/components/loading/ThemedProgressBar';
import { appStyles, createThemedStyles } from '@/theme';
import { Frame, type Examples } from '../example';

const steps = ['Amount', 'Method', 'Review'];

function Wizard() {
  const bar = useRef<ProgressBarHandle>(null);
  const pager = useRef<SwiperHandle>(undefined);
  return (
    <View style={styles.wizard}>
      <ThemedProgressBar ref={bar} numberOfSteps={steps.length} />
      <Swiper
        onMounted={(handle) => {
          pager.current = handle;
        }}
        onIndexChanged={(index) => bar.current?.step(index)}
      >
        {steps.map((step) => (
          <View key={step} style={styles.page}>
            <Text style={styles.title}>{step}</Text>
            <SolidButton text={`Next after ${step}`} onPress={() => pager.current?.scrollBy(1)} />
            <SolidButton text={`Back from ${step}`} onPress={() => pager.current?.scrollBy(-1)} />
          </View>
        ))}
      </Swiper>
    </View>
  );
}

export const wizard: Examples = {
  'Swiper and ThemedProgressBar': [
    <Frame key={1} height={320}>
      <Wizard />
    </Frame>,
  ],
  ActionButton: [
    <Frame key={1} height={480}>
      <ActionButton
        actionButtonItems={[
          { title: 'Schedule', routeName: 'Schedule', icon: 'calendar-outline' },
          { title: 'History', routeName: 'History', icon: 'time-outline' },
          { title: 'Add', routeName: 'AddDevice', icon: 'add' },
        ]}
      />
    </Frame>,
    <Frame key={2} height={400}>
      <ActionButton useHamburgerIcon actionButtonItems={[{ title: 'History', routeName: 'History' }]} />
    </Frame>,
  ],
};

const styles = createThemedStyles({
  wizard: { flex: 1 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  title: { ...appStyles.text.screenTitle, ...appStyles.text.strong },
});
