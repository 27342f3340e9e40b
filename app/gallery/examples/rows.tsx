import React from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { List } from '@core/views/lists/List';
import { showToast } from '@core/services/showToast';
import { CustomizedExpandableList } from '@/components/lists/CustomizedExpandableList';
import { GmailStyleSwipeableRow } from '@/components/lists/GmailStyleSwipeableRow';
import { History } from '@/components/lists/History';
import { RectButton } from '@/components/buttons/RectButton';
import { appStyles, createThemedStyles } from '@/theme';
import { Frame, Live, type Examples } from '../example';

const numbers = Array.from({ length: 2000 }, (_, index) => index);

const Row = ({ name }: { name: string }) => (
  <RectButton onPress={() => showToast(name)} style={styles.row} testID={`row-${name}`}>
    <Text style={styles.text}>{name}</Text>
  </RectButton>
);

const days = [
  {
    title: 'open',
    data: [
      { circleText: '09:30', title: 'Kitchen tap', message: 'Somebody comes tomorrow.' },
      { circleText: '10:05', message: 'The front door was unlocked.' },
      { circleText: '18:20', message: 'The thermostat was set to 68 °F.', isDisabled: true },
    ],
  },
];

const rooms = [
  { category: 'Kitchen', opened: true, next_level: [{ name: 'Oven' }, { name: 'Sink' }] },
  { category: 'Bathroom', next_level: [{ name: 'Shower' }] },
];

export const rows: Examples = {
  List: [
    <Live key={1} start={false}>
      {(refreshing, set) => (
        <Frame height={320}>
          <List
            data={numbers}
            renderItem={({ item }) => <Row name={`Row ${item + 1}`} />}
            refreshing={refreshing}
            onRefresh={() => {
              set(true);
              setTimeout(() => set(false), 1200);
            }}
            testID="list"
          />
        </Frame>
      )}
    </Live>,
  ],
  GmailStyleSwipeableRow: [
    <Live key={1} start={['Cat', 'Dog', 'Parrot']}>
      {(pets, set) => (
        <View>
          {pets.map((pet) => (
            <GmailStyleSwipeableRow
              key={pet}
              rightText="Delete"
              onRightTextPressed={() => set(pets.filter((other) => other !== pet))}
            >
              <Row name={pet} />
            </GmailStyleSwipeableRow>
          ))}
        </View>
      )}
    </Live>,
  ],
  CustomizedExpandableList: [
    <CustomizedExpandableList
      key={1}
      data={rooms}
      renderCategory={(children, category, opened) => (
        <View style={styles.row}>
          <Text style={styles.text}>{`${category} (${children.length})`}</Text>
          <Icon name={opened ? 'chevron-up' : 'chevron-down'} size={18} />
        </View>
      )}
      renderCategoryItem={({ name }) => <Text style={styles.item}>{name}</Text>}
    />,
  ],
  History: [
    <Frame key={1} height={400}>
      <History data={days} />
    </Frame>,
  ],
};

const { space, text } = appStyles;
const styles = createThemedStyles({
  row: {
    minHeight: 56,
    paddingHorizontal: space.m,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: 'white',
    borderBottomWidth: 1,
    borderColor: '#E7E7E7',
  },
  text: text.label,
  item: { ...text.body, padding: space.m, paddingLeft: space.xl },
});
