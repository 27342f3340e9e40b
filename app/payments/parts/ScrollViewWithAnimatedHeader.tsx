import type { ReactNode, RefCallback } from 'react';
import { type HostInstance, ScrollView, Text, View, type ViewStyle } from 'react-native';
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
import { usePageHeading } from './usePageHeading';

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
  const [heading, name] = usePageHeading();
  useBack(os === 'android' && isInSight && !!onBackPress, () => onBackPress?.());
  return (
    <KeyboardAvoidingView>
      {renderHeader ? (
        renderHeader()
      ) : (
        <Bar>
          <HeaderBackButton hasText={!headerRight} onPress={onBackPress} />
          {headerRight && <Summary {...headerRight} {...(!title && { heading, name })} />}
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
          <Text ref={heading} role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        {children}
      </ScrollView>
      {footer && <View style={[styles.footer, { paddingBottom: Math.max(bottom, space.m) }]}>{footer}</View>}
    </KeyboardAvoidingView>
  );
}

type SummaryProps = HeaderRight & {
  /** Given on pages without a title, where the summary is the heading. Screen readers also read the page's `name`. */
  heading?: RefCallback<HostInstance>;
  name?: string;
};

const Summary = ({ primaryText, secondaryText, onEditPress, heading, name }: SummaryProps) => (
  <View style={styles.summary}>
    <View
      ref={heading}
      accessible={!!heading}
      role={heading ? 'heading' : undefined}
      aria-label={heading && [name, primaryText, secondaryText].filter(Boolean).join(', ')}
      style={styles.sum}
    >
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
