import { useLayoutEffect } from 'react';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { appStyles, useTheme } from '@/theme';
import { ShellOverlays } from '../ShellOverlays';
import { MainNavigatorContainer } from './MainNavigatorContainer';

/** The property's own colours for as long as its resident is signed in and all of them are known. */
function useWhiteLabelTheme() {
  const configs = useAppSelector(authSelector.getWhiteLabelConfigs);
  useLayoutEffect(() => {
    if (!configs) return;
    appStyles.applyWhiteLabelTheme({
      primary: configs.primaryColor,
      accent: configs.accentColor,
      heat: configs.heatColor,
      cool: configs.coolColor,
      error: configs.errorColor,
    });
    return appStyles.applyDefaultTheme;
  }, [configs]);
  useTheme();
}

export default function ThemedMainNavigatorContainer() {
  useWhiteLabelTheme();
  return (
    <>
      <MainNavigatorContainer />
      <ShellOverlays backdropColor={appStyles.theme.getPrimary()} />
    </>
  );
}
