import { use, useState, type Context, type ReactNode } from 'react';
import {
  NavigationContainerRefContext,
  NavigationContext,
  NavigationRouteContext,
} from '@react-navigation/native';

// Sheets and dialogs are drawn by the host at the root, far from the screen that opens them, and would miss the
// contexts of that screen. A bridge carries one across.

/** A hook that reads a context in the screen. The function that it returns provides the context to the sheet. */
type Bridge = () => (sheet: ReactNode) => ReactNode;

function createBridge<Value>(context: Context<Value>): Bridge {
  return () => {
    const value = use(context);
    return function provide(sheet) {
      return <context.Provider value={value}>{sheet}</context.Provider>;
    };
  };
}

const bridges: Bridge[] = [
  createBridge(NavigationContainerRefContext),
  createBridge(NavigationContext),
  createBridge(NavigationRouteContext),
];

export const addBridge = (bridge: Bridge) => void bridges.push(bridge);

export function useContextBridges(): (sheet: ReactNode) => ReactNode {
  'use no memo'; // the compiler can't tell that the functions called here are hooks, and would call them only once
  // The number of hooks must not change. A context added later can't be around this screen anyway.
  const [known] = useState(() => [...bridges]);
  const providers = known.map((bridge) => bridge());
  return (sheet) => providers.reduce((inside, provide) => provide(inside), sheet);
}
