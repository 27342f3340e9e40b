import { memo } from 'react';
import { Text, View } from 'react-native';
import { time } from '@core/utils/time';
import { Hyperlink } from '@/components/cards/Hyperlink';
import { appStyles, createThemedStyles } from '@/theme';
import { ProfileButton } from '../../parts/ProfileButton';
import type { MessageRow } from './rows';

type Props = {
  row: MessageRow;
  isOwn: boolean;
  /** The message can't be sent at the moment. */
  isHeldUp: boolean;
};

/** The id of the message's element in a browser, where ids can't contain spaces. Names may have some. */
export const getBubbleId = ({ _id }: MessageRow['message']) => `message-${_id.replace(/\W/g, '_')}`;

/**
 * A message. The day and the sender are shown where they differ from the message before. It is a `memo` because the
 * list renders all its rows again when a message arrives.
 */
export const Bubble = memo(function Bubble({ row, isOwn, isHeldUp }: Props) {
  const { message, startsDay, startsGroup, endsGroup } = row;
  const { text: words, createdAt, isSending } = message;
  const { _id: userId, ...user } = message.user;
  return (
    <View id={getBubbleId(message)} style={[styles.row, startsGroup && styles.apart]}>
      {startsDay && (
        <Text role="heading" style={styles.day}>
          {time.getDateTitle(new Date(createdAt))}
        </Text>
      )}
      {!isOwn && startsGroup && !!user.name && <Text style={styles.name}>{user.name}</Text>}
      <View style={[styles.line, isOwn && styles.own]}>
        {!isOwn && (
          <View style={styles.avatarPlace}>
            {endsGroup && <ProfileButton user={{ userId, ...user }} diameter={AVATAR} />}
          </View>
        )}
        <View
          style={[
            styles.bubble,
            isOwn ? { backgroundColor: ownColour() } : styles.otherBubble,
            !startsGroup && (isOwn ? styles.followsOwn : styles.followsOther),
            !endsGroup && (isOwn ? styles.goesOnOwn : styles.goesOnOther),
            isSending && styles.sending,
          ]}
        >
          <Hyperlink
            selectable
            style={[styles.text, isOwn && { color: onOwnBubble() }]}
            linkStyle={isOwn && [styles.ownLink, { color: onOwnBubble() }]}
          >
            {words}
          </Hyperlink>
        </View>
      </View>
      {endsGroup && (
        <Text style={[styles.time, isOwn && styles.ownTime]}>
          {isHeldUp ? 'Not sent yet' : isSending ? 'Sending…' : time.getClockTime(createdAt)}
        </Text>
      )}
    </View>
  );
});

const { dimension, space, text, theme } = appStyles;
const AVATAR = 32;
const BESIDE_AVATAR = AVATAR + space.s;
const ROUND = 18;
const CORNER = 5;

const ownColour = () => (theme.isDefault() ? theme.getAccent() : theme.getPrimary());
const onOwnBubble = () => appStyles.readableOn(ownColour());

const styles = createThemedStyles({
  row: { paddingHorizontal: space.m, paddingTop: 2 },
  apart: { paddingTop: space.m },
  day: { ...text.tag, ...text.strong, alignSelf: 'center', marginVertical: space.m, color: theme.text2 },
  name: { ...text.small, marginLeft: BESIDE_AVATAR + space.m, marginBottom: 2 },
  line: { flexDirection: 'row', alignItems: 'flex-end' },
  own: { justifyContent: 'flex-end' },
  avatarPlace: { width: BESIDE_AVATAR, alignItems: 'flex-start' },
  bubble: {
    maxWidth: Math.min(0.75 * dimension.fullWidth, 480),
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: ROUND,
  },
  otherBubble: { backgroundColor: theme.background },
  followsOwn: { borderTopRightRadius: CORNER },
  followsOther: { borderTopLeftRadius: CORNER },
  goesOnOwn: { borderBottomRightRadius: CORNER },
  goesOnOther: { borderBottomLeftRadius: CORNER },
  sending: { opacity: 0.7 },
  text: { ...text.body, color: theme.text1 },
  ownLink: { textDecorationLine: 'underline' },
  time: { ...text.caption, marginLeft: BESIDE_AVATAR + space.m },
  ownTime: { alignSelf: 'flex-end', marginRight: space.xs },
});
