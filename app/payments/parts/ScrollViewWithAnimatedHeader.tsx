import type { ReactNode } from 'react';
import { ScrollView, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '@core/platform/os';
import { useVisibleFocus } from '@core/views/fields/useVisibleFocus';
import { useBack } from '@core/views/overlays/useBack';
import { KeyboardAvoidingView } from '@core/views/phone/KeyboardAvoidingView';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { appStyles, createThemedStyles } from '@/theme';
import { Bar } from './Bar';
import { useIsInSight } from './useIsInSight';

/** "Payment" and its amount. */
export type HeaderRight = {
  primaryText: string;
  secondaryText: string;
  /** Shows a pencil button. */
  onEditPress?: () => void;
};

export type ScrollViewWithAnimatedHeaderProps = {
  /** The heading of the page, which scrolls with it. */
  title?: string;
  /** Defaults to going back one screen. */
  onBackPress?: () => void;
  headerRight?: HeaderRight;
  /** Replaces the bar. */
  renderHeader?: () => ReactNode;
  /** Fixed below the scrolling content, above the keyboard. */
  footer?: ReactNode;
  contentStyle?: ViewStyle;
  children: ReactNode;
};

/** A page whose bar, with the amount, stays visible while the content scrolls. */
export function ScrollViewWithAnimatedHeader(props: ScrollViewWithAnimatedHeaderProps) {
  const { title, onBackPress, headerRight, renderHeader, footer, contentStyle, children } = props;
  const { bottom } = useSafeAreaInsets();
  const isInSight = useIsInSight();
  useBack(os === 'android' && isInSight && !!onBackPress, () => onBackPress?.());
  return (
    <KeyboardAvoidingView>
      {renderHeader ? (
        renderHeader()
      ) : (
        <Bar>
          <HeaderBackButton hasText={!headerRight} onPress={onBackPress} />
          {headerRight && <Summary {...headerRight} />}
        </Bar>
      )}
      <ScrollView
        {...useVisibleFocus()}
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={[
          styles.content,
          { paddingBottom: footer ? space.m : space.m + bottom },
          contentStyle,
        ]}
      >
        {!!title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        {children}
      </ScrollView>
      {footer && <View style={[styles.footer, { paddingBottom: Math.max(bottom, space.m) }]}>{footer}</View>}
    </KeyboardAvoidingView>
  );
}

const Summary = ({ primaryText, secondaryText, onEditPress }: HeaderRight) => (
  <View style={styles.summary}>
    <View style={styles.sum}>
      <Text style={styles.name}>{primaryText}</Text>
      <Text numberOfLines={1} style={styles.amount}>
        {secondaryText}
      </Text>
    </View>
    {onEditPress && (
      <TouchableImage
        imageSource="pencil"
        accessibilityLabel="Edit amount"
        onPress={onEditPress}
        imageStyle={styles.pencil}
      />
    )}
  </View>
);

const { color, space, text, theme } = appStyles;
const styles = createThemedStyles({
  summary: { flexDirection: 'row', alignItems: 'center', gap: space.m, flexShrink: 1 },
  sum: { alignItems: 'flex-end', flexShrink: 1, paddingVertical: space.xs },
  name: text.tag,
  amount: { ...text.rowTitle, ...text.strong },
  pencil: { width: 22, height: 22, tintColor: theme.primaryText },
  body: { flex: 1 },
  content: { flexGrow: 1, paddingTop: space.l, paddingHorizontal: space.l },
  title: { ...text.screenTitle, marginBottom: space.l },
  footer: { paddingTop: space.m, paddingHorizontal: space.l, backgroundColor: color.screenBg },
});
