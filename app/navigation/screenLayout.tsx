import { Suspense, type ReactElement } from 'react';
import { JumpingDots } from '@/components/loading/JumpingDots';

/** Screens load when they are opened. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<JumpingDots />}>{children}</Suspense>
);
