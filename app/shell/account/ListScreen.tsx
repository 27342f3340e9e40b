import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { EndSpace } from '@core/views/lists/EndSpace';
import { CustomizedList } from '@/components/lists/CustomizedList';
import { Header } from '@/components/screens/Header';
import { listScreenStyles } from '@/components/lists/listStyles';

type Props = {
  primaryText: string;
  secondaryText: string;
  data: ComponentProps<typeof CustomizedList>['data'];
};

/** A title, a subtitle and a list of rows. */
export const ListScreen = ({ primaryText, secondaryText, data }: Props) => (
  <ScrollView style={listScreenStyles.container}>
    <Header primaryText={primaryText} secondaryText={secondaryText} />
    <CustomizedList data={data} />
    <EndSpace />
  </ScrollView>
);
