import React from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export type DialogProps = {
  /** An `alertdialog` has to be answered. */
  role?: 'dialog' | 'alertdialog';
  /** Its name for the screen readers of a browser; its first heading unless given. Phones read what it holds. */
  label?: string;
};

export type LevelProps = React.PropsWithChildren<
  DialogProps & {
    /** Something lies over it. */
    covered: boolean;
    /** It lies over the app itself, and has the resident's attention; no longer when it is on its way out. */
    dialog?: boolean;
    style: StyleProp<ViewStyle>;
  }
>;

/** The app, or one layer over it. A screen reader finds only the uppermost. */
export const Level = ({ covered, dialog, style, children }: LevelProps) => (
  <View
    style={[style, { pointerEvents: 'box-none' }]}
    accessibilityViewIsModal={dialog && !covered}
    accessibilityElementsHidden={covered}
    importantForAccessibility={covered ? 'no-hide-descendants' : 'auto'}
  >
    {children}
  </View>
);
