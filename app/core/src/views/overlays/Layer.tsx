import React from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export type DialogProps = {
  /** An `alertdialog` has to be answered, a `menu` holds only `menuitem`s. */
  role?: 'dialog' | 'alertdialog' | 'menu';
  /** Its name for the screen readers of a browser; its first heading unless given. Phones read what it holds. */
  label?: string;
};

export type LayerProps = React.PropsWithChildren<
  DialogProps & {
    /** Something lies over it. */
    covered: boolean;
    /** A sheet or dialog: modal for screen readers while it is open, no longer while it closes. Absent for the app itself. */
    dialog?: boolean;
    style: StyleProp<ViewStyle>;
  }
>;

/** The app, or what lies over it. A screen reader finds only the topmost layer. */
export const Layer = ({ covered, dialog, style, children }: LayerProps) => (
  <View
    style={[style, { pointerEvents: 'box-none' }]}
    accessibilityViewIsModal={dialog && !covered}
    accessibilityElementsHidden={covered}
    importantForAccessibility={covered ? 'no-hide-descendants' : 'auto'}
  >
    {children}
  </View>
);
