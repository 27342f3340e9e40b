import { use, useState, type Context, type ReactNode } from 'react';
import {
  NavigationContainerRefContext,
  NavigationContext,
  NavigationRouteContext,
} from '@react-navigation/native';

// Sheets and dialogs are drawn by the host at the root, far from the screen that opens them. What is named here goes
// along, so that they see what their screen sees.

/** A hook: what it reads in the screen, its answer puts around the sheet. */
type Companion = () => (sheet: ReactNode) => ReactNode;

function createCompanion<Value>(context: Context<Value>): Companion {
  return () => {
    const value = use(context);
    return function surround(sheet) {
      return <context.Provider value={value}>{sheet}</context.Provider>;
    };
  };
}

const companions: Companion[] = [
  createCompanion(NavigationContainerRefContext),
  createCompanion(NavigationContext),
  createCompanion(NavigationRouteContext),
];

export const addCompanion = (companion: Companion) => void companions.push(companion);

/** For the context of a feature: `const PaymentContext = seenInSheets(createContext(…))`. */
export function seenInSheets<Value>(context: Context<Value>): Context<Value> {
  addCompanion(createCompanion(context));
  return context;
}

export function useSurroundings(): (sheet: ReactNode) => ReactNode {
  'use no memo'; // the compiler can't tell that the functions called here are hooks, and would call them only once
  // One that is added while the sheet is there can't be around its screen.
  const [known] = useState(() => [...companions]);
  const wraps = known.map((companion) => companion());
  return (sheet) => wraps.reduce((inside, wrap) => wrap(inside), sheet);
}
