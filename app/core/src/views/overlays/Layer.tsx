import React from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export type DialogProps = {
  /** An `alertdialog` has to be answered, a `menu` holds only `menuitem`s. */
  role?: 'dialog' | 'alertdialog' | 'menu';
  /** The name for a browser's screen readers. Defaults to the first heading. Phones read the content instead. */
  label?: string;
};

export type LayerProps = React.PropsWithChildren<
  DialogProps & {
    /** Another layer covers it. */
    covered: boolean;
    /**
     * Whether a sheet or dialog is modal for screen readers: true while it is open, false while it closes. Undefined
     * for the app itself.
     */
    dialog?: boolean;
    style: StyleProp<ViewStyle>;
  }
>;

/** The app, or a sheet or dialog over it. Screen readers find only the topmost layer. */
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
