import { Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import type { PackageRecord } from '@core/api/types';
import { ScrollViewWithBackButton } from '@core/views/lists/ScrollViewWithBackButton';
import { ScrollViewWithImageViewer } from '@core/views/pictures/ScrollViewWithImageViewer';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { TabView } from '@/components/screens/TabView';
import { appStyles, createThemedStyles } from '@/theme';
import { PackageHistory } from './PackageHistory';
import { PackageInfo } from './PackageInfo';

const tabs = [
  { key: 'info', title: 'info' },
  { key: 'history', title: 'history' },
];

/** Shows the locker's code, or else the photos, above the details and the history. */
export function Package({ data }: { data: PackageRecord }) {
  const { access_code: code, photos = {} } = data;
  const about = (
    <TabView
      routes={tabs}
      renderScene={({ route: { key } }) =>
        key === 'info' ? <PackageInfo data={data} /> : <PackageHistory packageId={data.id} />
      }
    />
  );
  const backButtonColor = appStyles.theme.getPrimary();
  if (!code)
    return (
      <ScrollViewWithImageViewer
        images={Object.values(photos)}
        renderNoImagesMessage={() => <EmptyBackgroundWithMessage message="This package has no photos" />}
        renderBrokenImageMessage={() => (
          <EmptyBackgroundWithMessage message="This photo could not be loaded" />
        )}
        backButtonColor={backButtonColor}
      >
        {about}
      </ScrollViewWithImageViewer>
    );
  return (
    <ScrollViewWithBackButton backButtonColor={backButtonColor}>
      <View style={styles.scan}>
        <View role="img" aria-label={`QR code of the access code ${code}`} style={styles.frame}>
          <QRCode value={code} size={SIDE} />
        </View>
        <Text style={styles.hint}>Scan QR Code</Text>
      </View>
      <Text style={styles.code}>Access Code: {code}</Text>
      {about}
    </ScrollViewWithBackButton>
  );
}

const { dimension, space, text, theme } = appStyles;
const SIDE = 0.2 * dimension.fullHeight;
const styles = createThemedStyles({
  scan: {
    height: 0.5 * dimension.fullHeight,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    backgroundColor: appStyles.color.screenBg,
  },
  frame: { padding: 0.05 * SIDE, borderWidth: 0.005 * dimension.fullWidth, borderColor: theme.warning },
  hint: text.body,
  code: {
    ...text.dialogTitle,
    ...text.strong,
    padding: space.m,
    backgroundColor: theme.accentLight15,
    textAlign: 'center',
  },
});
