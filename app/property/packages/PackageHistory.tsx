import { Text, View } from 'react-native';
import { api } from '@core/api';
import type { Id, PackageHistoryEntry } from '@core/api/types';
import { formatter } from '@core/utils/formatter';
import { string } from '@core/utils/string';
import { toDateTime } from '@core/utils/time';
import { HistoryList } from '@/components/lists/HistoryList';
import { HistoryListItem } from '@/components/lists/HistoryListItem';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useServerData } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';

export function PackageHistory({ packageId }: { packageId: Id }) {
  const history = useServerData(
    () => api.getPackageHistory(packageId),
    appMessages.failedToFetchPackageHistory,
  );
  return (
    <WhenLoaded answer={history} failure="The history could not be loaded.">
      {(data) =>
        data.length > 0 ? (
          <HistoryList data={data} scrollEnabled={false} renderItem={({ item }) => <Step {...item} />} />
        ) : (
          <EmptyBackgroundWithMessage
            message="There is currently no history for this package"
            style={styles.top}
          />
        )
      }
    </WhenLoaded>
  );
}

function Step({ inserted_at, details, ...staff }: PackageHistoryEntry) {
  const moment = inserted_at ? toDateTime(inserted_at) : undefined;
  return (
    <HistoryListItem
      circleText={moment?.toFormat('L/d/yy') ?? ''}
      renderRightComponent={() => (
        <>
          <View style={styles.texts}>
            <Text style={styles.status}>{string.humanizeString(details?.data)}</Text>
            <Text style={styles.small}>
              by {formatter.formatName(staff.modifying_user_first_name, staff.modifying_user_last_name)}
            </Text>
          </View>
          <Text style={styles.small}>{moment?.toFormat('h:mma').toLowerCase()}</Text>
        </>
      )}
    />
  );
}

const { text } = appStyles;
const styles = createThemedStyles({
  top: { justifyContent: 'flex-start' }, // the middle would be below the edge of a small phone
  texts: { flex: 1 },
  status: text.cardTitle,
  small: text.small,
});
