import React from 'react';
import { Text, View } from 'react-native';
import { AvatarEditor } from '@/components/people/AvatarEditor';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { CustomizedList } from '@/components/lists/CustomizedList';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { Header } from '@/components/screens/Header';
import { HistoryList } from '@/components/lists/HistoryList';
import { HistoryListItem } from '@/components/lists/HistoryListItem';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { Line } from '@/components/cards/Line';
import { TabView } from '@/components/screens/TabView';
import { TextSwitch } from '@/components/buttons/TextSwitch';
import { appStyles, createThemedStyles } from '@/theme';
import { Frame, Live, type Examples } from '../example';

const styles = createThemedStyles({
  text: appStyles.text.label,
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: appStyles.color.background,
    padding: 16,
  },
  grey: { backgroundColor: appStyles.color.background },
});

const tabs = [
  { key: 'conversations', title: 'conversations' },
  { key: 'notifications', title: 'notifications', hasDot: true },
];
const payments = [
  {
    title: '2027',
    data: [
      { date: 'Yesterday', status: 'processing', amount: '$1,250.00', cursor: 'c' },
      { date: '1/3', status: 'returned', amount: '$80.00', cursor: 'b' },
    ],
  },
  { title: '2026', data: [{ date: '12/1', status: 'paid out', amount: '$1,250.00', cursor: 'a' }] },
];
const details = [
  { text: 'Lease', value: 'Until 12/31/27' },
  { text: 'Documents', value: 3, icon: 'chevron-forward' as const, onPress: () => undefined },
  { type: 'MULTI_LINE', header: 'Office', description: 'Mondays to Fridays, 9 to 5. Ring the bell twice.' },
];

export const content: Examples = {
  TabView: [
    <Frame key={1} height={200}>
      <TabView
        swipeEnabled
        routes={tabs}
        renderScene={({ route }) => <EmptyBackgroundWithMessage message={`No ${route.title}`} />}
      />
    </Frame>,
  ],
  EmptyBackgroundWithMessage: [
    <Frame key={1} height={200}>
      <EmptyBackgroundWithMessage message="No Previous Payments" />
    </Frame>,
  ],
  HistoryList: [
    <Frame key={1} height={400}>
      <HistoryList
        isSection
        breakpointId="b"
        data={payments}
        renderItem={({ item }) => (
          <HistoryListItem
            circleText={item.date}
            status={item.status}
            renderRightComponent={() => (
              <>
                <Text style={styles.text}>{item.amount}</Text>
                <Text style={styles.text}>{item.status}</Text>
              </>
            )}
          />
        )}
      />
    </Frame>,
  ],
  Header: [
    <Header
      key={1}
      primaryText="Jane Doe"
      secondaryText="Unit 204"
      tertiaryText="The Oaks"
      action={() => undefined}
    >
      <CircleAvatar name="Jane Doe" />
    </Header>,
  ],
  CustomizedList: [
    <View key={1} style={styles.grey}>
      <CustomizedList data={details} />
    </View>,
  ],
  CircleAvatar: [
    <View key={1} style={styles.row}>
      <CircleAvatar />
      <CircleAvatar name="Jane Doe" imageStyle={{ width: 60 }} />
      <CircleAvatar imageStyle={{ width: 36 }} />
    </View>,
  ],
  TextSwitch: [
    <Live key={1} start={true}>
      {(value, set) => (
        <TextSwitch text={value ? 'Opted In' : 'Opted Out'} value={value} onPress={() => set(!value)} />
      )}
    </Live>,
    <Live key={2} start={false}>
      {(value, set) => (
        <TextSwitch narrow text={value ? 'Yes' : 'No'} value={value} onPress={() => set(!value)} />
      )}
    </Live>,
  ],
  Line: [<Line key={1} />],
  JumpingDots: [
    <Frame key={1} height={120}>
      <JumpingDots />
    </Frame>,
  ],
  'Avatar and AvatarEditor': [<AvatarEditor key={1} setImage={() => undefined} />],
};
