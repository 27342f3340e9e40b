import React from 'react';
import { CheckBox } from '@/components/fields/CheckBox';
import { CustomCheckBox } from '@/components/fields/CustomCheckBox';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { HeaderRight } from '@/components/screens/HeaderRight';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { TextButton } from '@/components/buttons/TextButton';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { Live, Note, type Examples } from '../example';

const onPress = () => undefined;

export const buttons: Examples = {
  SolidButton: [
    <SolidButton key={1} text="Pay now" onPress={onPress} />,
    <SolidButton key={2} text="Pay now" isLoading />,
    <SolidButton key={3} text="Pay now" disabled />,
    <SolidButton key={4} text="Add" small width={140} onPress={onPress} />,
    <SolidButton
      key={5}
      text="Continue with Google"
      name="google"
      backgroundColor="white"
      textColor="black"
      withShadow
    />,
  ],
  OutlinedButton: [
    <OutlinedButton key={1} text="Cancel" onPress={onPress} />,
    <OutlinedButton key={2} text="Cancel" disabled />,
    <OutlinedButton key={3} text="Cancel" isLoading />,
    <OutlinedButton key={4} text="See details" type="Type2" onPress={onPress} />,
    <OutlinedButton key={5} text="See details" type="Type3" small width={160} onPress={onPress} />,
  ],
  TextButton: [<TextButton key={1} text="Not now" onPress={onPress} />],
  UnderlinedTextButton: [<UnderlinedTextButton key={1} text="Read More" onPress={onPress} />],
  HeaderBackButton: [<HeaderBackButton key={1} hasText />],
  HeaderRight: [<HeaderRight key={1} text="Save" onPress={onPress} />],
  TouchableImage: [
    <TouchableImage
      key={1}
      imageSource="help-circle-outline"
      imageStyle={{ width: 28, tintColor: 'black' }}
      accessibilityLabel="Help"
      onPress={onPress}
    />,
  ],
  TouchableNative: [
    <TouchableNative key={1} onPress={onPress}>
      <Note>A card that can be pressed</Note>
    </TouchableNative>,
  ],
  CustomCheckBox: [
    <Live key={1} start={true}>
      {(checked, set) => (
        <CustomCheckBox
          title="Don't show again."
          checked={checked}
          enableTitleColor
          onPress={() => set(!checked)}
        />
      )}
    </Live>,
    <CustomCheckBox key={2} title="Small" small checked={false} onPress={onPress} />,
  ],
  CheckBox: [
    <Live key={1} start={true}>
      {(checked, set) => <CheckBox title="Every month" checked={checked} onPress={() => set(!checked)} />}
    </Live>,
    <Live key={2} start={false}>
      {(checked, set) => (
        <CheckBox title="I have a cat" isCheckboxSquare checked={checked} onPress={() => set(!checked)} />
      )}
    </Live>,
  ],
};
