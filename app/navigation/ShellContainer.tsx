import { useEffect, useEffectEvent, useMemo, useReducer, useRef, useState, type ReactNode } from 'react';
import {
  DefaultTheme,
  NavigationContainer,
  useNavigationContainerRef,
  type LinkingOptions,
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

/** Keeps the browser's address bar and the screens in step. The links of a phone come by the navigation service. */
const createLinking = (table: ScreenTable): LinkingOptions<ReactNavigation.RootParamList> => ({
  prefixes: [linkPrefix],
  getStateFromPath: (path) => stateOf(table, path),
  getPathFromState: (state) => addressOf(table, state),
  getInitialURL: () => null,
  subscribe: () => () => undefined,
});

/** Of the browser's page, which says it to a screen reader. Some screens have no title of their own. */
const nameOf = (options: { title?: string } | undefined, route: Route<string> | undefined) =>
  [options?.title || route?.name.replace(/([a-z])(?=[A-Z])/g, '$1 '), 'Tolva'].filter(Boolean).join(' – ');

type Props = Shell & { onScreenChange?: () => void; children: ReactNode };

/** The container of one of the two shells: what the navigation service moves, and whose screens are counted. */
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
   * A tab whose code loads late is open before its first screen is there. That screen isn't a change: the resident may
   * have pressed something else since.
   */
  function followScreens() {
    logScreen();
    const keys = openKeys(container.getRootState());
    const isChange = open.current !== undefined && !keys.includes(open.current);
    open.current = keys.at(-1);
    if (!isChange) return;
    countChange();
    messageBar.leaveScreen();
    onScreenChange?.();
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
          // What waits to be opened comes after the first screen in the browser's history, or "back" would leave the app.
          queueMicrotask(() => {
            tellNavigation();
            followScreens();
          })
        }
        onStateChange={followScreens}
      >
        {children}
      </GuidedContainer>
      {/* A double tap that opens or closes a screen presses nothing in what comes, nor in the bars around it. */}
      <TapGuard key={changes} />
    </>
  );
}
