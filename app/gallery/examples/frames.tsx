import React, { useState } from 'react';
import { Text, View } from 'react-native';
import { SimpleDots } from '@core/views/loading/SimpleDots';
import { StatusModal } from '@core/views/overlays/StatusModal';
import { BackButton } from '@/components/buttons/BackButton';
import { BackgroundWithTriangles } from '@/components/screens/BackgroundWithTriangles';
import { CustomHeader } from '@/components/screens/CustomHeader';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { OverlayLoading } from '@/components/overlays/OverlayLoading';
import { NameLogo } from '@/components/cards/Logo';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { ScreenWithButtons } from '@/components/screens/ScreenWithButtons';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { Frame, Note, type Examples } from '../example';

const styles = createThemedStyles({
  line: { flexDirection: 'row', width: 200, height: 24 },
  word: appStyles.text.label,
  main: { ...appStyles.text.screenTitle, color: 'white' },
});

function ForAMoment({ name, children }: { name: string; children: (isOn: boolean) => React.ReactNode }) {
  const [isOn, setOn] = useState(false);
  const start = () => {
    setOn(true);
    setTimeout(() => setOn(false), 1500);
  };
  return (
    <>
      <SolidButton small width={200} text={name} onPress={start} />
      {children(isOn)}
    </>
  );
}

export const waiting: Examples = {
  JumpingDots: [
    <Frame key={1} height={160}>
      <JumpingDots />
    </Frame>,
    <Frame key={2} height={160}>
      <JumpingDots size="big" neutral />
    </Frame>,
  ],
  SimpleDots: [
    <View key={1} style={styles.line}>
      <Text style={styles.word}>Updating</Text>
      <SimpleDots />
    </View>,
  ],
  WhenLoaded: [
    <ForAMoment key={1} name="Fetch">
      {(isLoading) => (
        <Frame height={120}>
          <WhenLoaded
            answer={{ hasFailed: !isLoading, refetch: () => undefined }}
            failure="Something went wrong."
          >
            {() => undefined}
          </WhenLoaded>
        </Frame>
      )}
    </ForAMoment>,
  ],
  OverlayLoading: [
    <ForAMoment key={1} name="Work">
      {(isOn) => <OverlayLoading isActivated={isOn} text="Finding your hub" />}
    </ForAMoment>,
  ],
  StatusModal: [
    <ForAMoment key={1} name="Welcome">
      {(isOn) => (
        <StatusModal
          isVisible={isOn}
          mainText="Welcome!"
          subText="Your home is ready."
          backdropColor={appStyles.color.primary}
          mainTextStyle={styles.main}
        />
      )}
    </ForAMoment>,
  ],
};

export const frames: Examples = {
  CustomHeader: [
    <Frame key={1} height={56}>
      <CustomHeader title="A title that is longer than the header of any phone" />
    </Frame>,
    <Frame key={2} height={56}>
      <CustomHeader />
    </Frame>,
  ],
  BackButton: [<BackButton key={1} />],
  NameLogo: [<NameLogo key={1} height={80} />],
  ScreenWithButtons: [
    <Frame key={1}>
      <BackgroundWithTriangles>
        <ScreenWithButtons
          headerText="Find your hub"
          description="It stands near the door and has a green light."
          backgroundColor="transparent"
          buttons={[{ buttonText: 'Found it' }, { buttonText: 'No light', disabled: true, small: true }]}
        />
      </BackgroundWithTriangles>
    </Frame>,
  ],
  ScreenWithStickyButton: [
    <Frame key={1} height={300}>
      <ScreenWithStickyButton buttonText="Submit">
        <Note>A long form</Note>
      </ScreenWithStickyButton>
    </Frame>,
  ],
};
