import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { browser } from '@core/services/browser';
import { time } from '@core/utils/time';
import { Touchable } from '@core/views/buttons/Touchable';
import { EndSpace } from '@core/views/lists/EndSpace';
import { Icon } from '@core/views/pictures/Icon';
import { SolidButton } from '@/components/buttons/SolidButton';
import { Hyperlink } from '@/components/cards/Hyperlink';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';
import { ProfileButton } from '../../parts/ProfileButton';
import type { Attachment, NotificationSender } from '../state/notificationData';

type Props = {
  sender: NotificationSender;
  message: string;
  /** Milliseconds. */
  createdAt: number;
  attachments: readonly Attachment[];
  onDismiss?: () => void;
};

export function Notification({ sender, message, createdAt, attachments, ...props }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <View style={styles.sender}>
        <ProfileButton
          user={{ userId: sender.user_id, name: sender.nickname, avatar: sender.picture }}
          diameter={DIAMETER}
        />
        <View style={styles.texts}>
          {!!sender.nickname && (
            <Text numberOfLines={appStyles.oneLine} style={styles.name}>
              {sender.nickname}
            </Text>
          )}
          <Text style={styles.date}>{time.getMessageDate(createdAt)}</Text>
        </View>
      </View>
      <Line />
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        <Hyperlink selectable style={styles.message}>
          {message}
        </Hyperlink>
        {attachments.length > 0 && <Attachments attachments={attachments} />}
        {!props.onDismiss && <EndSpace />}
      </ScrollView>
      {props.onDismiss && (
        <>
          <Line />
          <View style={[styles.button, { paddingBottom: space.m + bottom }]}>
            <SolidButton text="Dismiss" onPress={props.onDismiss} />
          </View>
        </>
      )}
    </View>
  );
}

const Attachments = ({ attachments }: Pick<Props, 'attachments'>) => (
  <View>
    <Text role="heading" style={styles.heading}>
      {attachments.length} {attachments.length === 1 ? 'attachment' : 'attachments'}
    </Text>
    {attachments.map(({ url, name, size }) => (
      <Touchable key={url} role="link" onPress={() => browser.open(url)} style={styles.attachment}>
        <Icon name="document-outline" size={22} color={theme.getPrimaryText()} />
        <Text numberOfLines={appStyles.oneLine} style={styles.file}>
          {name}
        </Text>
        <Text style={styles.size}>{Math.round(size / 1000)}kb</Text>
      </Touchable>
    ))}
  </View>
);

const { color, dimension, space, text, theme, touchTarget } = appStyles;
const DIAMETER = 0.16 * dimension.fullWidth;

const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  sender: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: space.xs },
  name: text.rowTitle,
  date: text.small,
  body: { flex: 1 },
  content: { gap: space.l, padding: space.l },
  message: { ...text.lead },
  heading: { ...text.label, ...text.strong, marginBottom: space.s },
  attachment: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touchTarget },
  file: { ...text.body, flexShrink: 1, color: theme.text1 },
  size: text.small,
  button: { alignItems: 'center', paddingTop: space.m },
});
