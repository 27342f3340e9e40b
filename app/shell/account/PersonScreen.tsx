import { ScrollView } from 'react-native';
import { EndSpace } from '@core/views/lists/EndSpace';
import { Avatar } from '@/components/people/Avatar';
import { Header } from '@/components/screens/Header';
import { listScreenStyles } from '@/components/lists/listStyles';

type Props = { picture?: string | null; name?: string; title?: string; bio?: string };

/** A person's public profile. */
export const PersonScreen = ({ picture, name = '', title, bio }: Props) => (
  <ScrollView style={listScreenStyles.container}>
    <Avatar url={picture} />
    <Header primaryText={name} secondaryText={title} tertiaryText={bio} />
    <EndSpace />
  </ScrollView>
);
