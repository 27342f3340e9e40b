import { Text, View, type ColorValue } from 'react-native';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { useAppSelector } from '@/store/hooks';
import { chatSelector } from '@/social/chat/state/selectors';
import { appStyles, createThemedStyles } from '@/theme';

export const TAB_HEIGHT = 60;

const pictures = {
  smart: 'home',
  community: 'people',
  property: 'business',
  chat: 'chatbubbles',
  market: 'storefront',
  payments: 'card',
} as const satisfies Record<string, IconName>;
export type TabIcon = keyof typeof pictures;

type Props = {
  icon: TabIcon;
  label: string;
  /** The open tab has a filled icon, since the tints of some properties are hard to tell apart. */
  isOpen?: boolean;
  tintColor: ColorValue;
  hasUnread?: boolean;
};

export function Tab({ icon, label, isOpen, tintColor, hasUnread = false }: Props) {
  return (
    <View style={styles.tab}>
      <View>
        <Icon name={isOpen ? pictures[icon] : `${pictures[icon]}-outline`} size={26} color={tintColor} />
        {hasUnread && <View style={styles.dot} testID={`${label}-unread`} />}
      </View>
      <Text
        style={[styles.label, !theme.isDefault() && styles.strong]}
        numberOfLines={1}
        allowFontScaling={false}
      >
        {label}
      </Text>
    </View>
  );
}

type TabIconProps = Omit<Props, 'hasUnread'>;

export function ChatTabContainer(props: TabIconProps) {
  const hasUnread = useAppSelector((state) => chatSelector.getTotalUnreadCount(state) > 0);
  return <Tab {...props} hasUnread={hasUnread} />;
}

export function NotificationsTabContainer(props: TabIconProps) {
  const hasUnread = useAppSelector((state) => chatSelector.getUnreadCountForNotifications(state) > 0);
  return <Tab {...props} hasUnread={hasUnread} />;
}

const { dimension, font, theme } = appStyles;
/** Small enough for five labels side by side. */
const LABEL_SIZE = Math.min(font.size.xxxs, 0.027 * dimension.fullWidth);

const styles = createThemedStyles({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  label: { color: theme.text2, fontFamily: font.type.medium, fontSize: LABEL_SIZE },
  strong: { color: theme.text1 },
  dot: {
    position: 'absolute',
    top: -1,
    right: -4,
    width: 9,
    height: 9,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: 'white',
    backgroundColor: theme.error,
  },
});
