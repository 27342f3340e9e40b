import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
  type LinkingOptions,
} from '@react-navigation/native';
import { guides } from '@core/platform/guides';
import { linkPrefix } from '@core/utils/linkPrefix';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { appStyles } from '@/theme';
import { incomingLinks } from './incomingLinks';

const GuidedContainer = guides.follow(NavigationContainer);
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: appStyles.color.screenBg } };

/** In the browser the container follows the address bar; `incomingLinks` has the links of a phone. */
const createLinking = <Params extends object>(config: LinkingOptions<Params>['config']) =>
  ({
    prefixes: [linkPrefix],
    config,
    getInitialURL: () => null,
    subscribe: () => () => undefined,
  }) as LinkingOptions<ReactNavigation.RootParamList>;

type Props<Params extends object> = {
  links: LinkingOptions<Params>['config'];
  onReady?: () => void;
  children: ReactNode;
};

/** The container of one of the two shells: what the navigation service moves, and whose screens are counted. */
export function ShellContainer<Params extends object>({ links, onReady, children }: Props<Params>) {
  const container = useNavigationContainerRef<ReactNavigation.RootParamList>();
  const shown = useRef<string>(undefined);
  const [linking] = useState(() => createLinking(links));

  useEffect(() => () => incomingLinks.setShown(undefined), []);

  function logScreen() {
    const name = navigation.getCurrentScreen()?.name;
    if (name && name !== shown.current) tracker.logScreen(name);
    shown.current = name;
  }
  function onContainerReady() {
    navigation.setTopLevelNavigator(
      container,
      linking as Parameters<typeof navigation.setTopLevelNavigator>[1],
    );
    logScreen();
    incomingLinks.setShown(linking.config);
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
