import { useRef, type ReactNode } from 'react';
import { DefaultTheme, NavigationContainer, useNavigationContainerRef, type LinkingOptions } from '@react-navigation/native';
import { guides } from '@core/platform/guides';
import { linkPrefix } from '@core/utils/linkPrefix';
import { navigation } from '@core/utils/navigation';
import { tracker } from '@core/utils/tracker';
import { appStyles } from '@/theme';

const GuidedContainer = guides.follow(NavigationContainer);
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: appStyles.color.screenBg } };

type Props<Params extends object> = {
  links: LinkingOptions<Params>['config'];
  onReady?: () => void;
  children: ReactNode;
};

/** The container of one of the two shells: what the navigation service moves, and whose screens are counted. */
export function ShellContainer<Params extends object>({ links, onReady, children }: Props<Params>) {
  const container = useNavigationContainerRef<ReactNavigation.RootParamList>();
  const shown = useRef<string>(undefined);
  const linking = { prefixes: [linkPrefix], config: links } as LinkingOptions<ReactNavigation.RootParamList>;

  function logScreen() {
    const name = navigation.getCurrentScreen()?.name;
    if (name && name !== shown.current) tracker.logScreen(name);
    shown.current = name;
  }
  function onContainerReady() {
    navigation.setTopLevelNavigator(container, linking as Parameters<typeof navigation.setTopLevelNavigator>[1]);
    logScreen();
    onReady?.();
  }
  return (
    <GuidedContainer
      ref={container}
      theme={theme}
      linking={linking}
      documentTitle={{ formatter: () => 'Tolva' }}
      onReady={onContainerReady}
      onStateChange={logScreen}
    >
      {children}
    </GuidedContainer>
  );
}
