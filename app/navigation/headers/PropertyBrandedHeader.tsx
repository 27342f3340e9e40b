import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { appStyles } from '@/theme';
import { LOGO_HEIGHT } from './headerStyles';

/** Leaves room for the app's own name and the switch between homes. */
const maxWidth = 0.36 * appStyles.dimension.fullWidth;

/** A picture from the network whose width follows from its height. */
function ScalableImage({ uri, height }: { uri: string; height: number }) {
  const [width, setWidth] = useState(0);
  useEffect(() => {
    let isCurrent = true;
    Image.getSize(
      uri,
      (fullWidth, fullHeight) => isCurrent && setWidth((height * fullWidth) / fullHeight),
      () => undefined, // without a logo there is no space for one
    );
    return () => {
      isCurrent = false;
    };
  }, [uri, height]);
  return <Image source={{ uri }} style={{ width, height, maxWidth }} resizeMode="contain" />;
}

/** The property's own logo in place of the app's. */
export function PropertyBrandedHeader() {
  const logoUrl = useAppSelector(authSelector.getWhiteLabelConfigs)?.logoUrl;
  return logoUrl ? <ScalableImage uri={logoUrl} height={LOGO_HEIGHT} /> : null;
}
