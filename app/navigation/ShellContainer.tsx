import { useEffect, useEffectEvent, useMemo, useReducer, useRef, useState, type ReactNode } from 'react';
import {
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
  type LinkingOptions,
  type NavigationState,
  type Route,
} from '@react-navigation/native';
import { guides } from '@core/platform/guides';
import { navigation, type Shell } from '@core/services/navigation';
import { addressOf, stateOf, type ScreenTable } from '@core/services/screenTable';
import { tracker } from '@core/services/tracker';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { linkPrefix } from '@core/utils/linkPrefix';
import { messageBar } from '@/store/message/messageBar';
import { appStyles } from '@/theme';
import { openKeys } from './position';

const GuidedContainer = guides.follow(NavigationContainer);

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: appStyles.color.screenBg } };

/** Synchronizes the browser's address bar with the screens. On phones, links arrive through the navigation service. */
const createLinking = (table: ScreenTable): LinkingOptions<ReactNavigation.RootParamList> => ({
  prefixes: [linkPrefix],
  getStateFromPath: (path) => stateOf(table, path),
  getPathFromState: (state) => addressOf(table, state),
  getInitialURL: () => null,
  subscribe: () => () => undefined,
});

/** The title of the browser's page, which screen readers announce. Some screens have none, so their name is used. */
const nameOf = (options: { title?: string } | undefined, route: Route<string> | undefined) =>
  [options?.title || route?.name.replace(/([a-z])(?=[A-Z])/g, '$1 '), 'Tolva'].filter(Boolean).join(' – ');

type Props = Shell & { onScreenChange?: (state: NavigationState) => void; children: ReactNode };

/**
 * The navigation container of the sign-in screens or the app. The navigation service controls it, and analytics count
 * its screens.
 */
export function ShellContainer({ table, isSignedIn, onScreenChange, children }: Props) {
  const container = useNavigationContainerRef<ReactNavigation.RootParamList>();
  const logged = useRef<string>(undefined);
  const open = useRef<string>(undefined);
  const [changes, countChange] = useReducer((count: number) => count + 1, 0);
  const linking = useMemo(() => createLinking(table), [table]);
  const [initialState] = useState(() => navigation.takeOpeningState({ table, isSignedIn }));

  const tellNavigation = () => navigation.setTopLevelNavigator(container, { table, isSignedIn });
  const onTableChange = useEffectEvent(tellNavigation);
  useEffect(() => onTableChange(), [table]);

  function logScreen() {
    const name = navigation.getCurrentScreen()?.name;
    if (!name || name === logged.current) return;
    tracker.logScreen(name);
    logged.current = name;
  }

  /**
   * A tab whose code is still loading is open before its first screen exists. That screen doesn't count as a change of
   * screens: the resident may have pressed something else in the meantime.
   */
  function followScreens() {
    logScreen();
    const state = container.getRootState();
    const keys = openKeys(state);
    const isChange = open.current !== undefined && !keys.includes(open.current);
    open.current = keys.at(-1);
    if (!isChange || !state) return;
    countChange();
    messageBar.leaveScreen();
    onScreenChange?.(state);
  }
  return (
    <>
      <GuidedContainer
        ref={container}
        theme={theme}
        linking={linking}
        initialState={initialState}
        documentTitle={{ formatter: nameOf }}
        onReady={() =>
          // A link that is waiting opens after the first screen, so that "back" leads there and doesn't leave the app.
          queueMicrotask(() => {
            tellNavigation();
            followScreens();
          })
        }
        onStateChange={followScreens}
      >
        {children}
      </GuidedContainer>
      {/* The second half of a double tap must not press anything on the next screen or in its header. */}
      <TapGuard key={changes} />
    </>
  );
}
