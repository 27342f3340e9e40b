import type { EventParams } from '../platform/firebase';
import { clevertap } from './clevertap';
import { firebase } from './firebase';
import { log } from './logger';
import { sanitize } from '../utils/sanitize';

/** The app's table of events adds their names to this type, so that no others can be logged. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled in by the table
export interface Events {}
export type EventName = keyof Events;

export type TrackingService = {
  name: string;
  module: { logEvent(name: string, params?: EventParams): void; logScreen(name: string): void };
};

let enabled: readonly TrackingService[] = [];

/** If one service fails, the others still get the event, and the screen isn't affected. */
function tellAll(call: (service: TrackingService['module']) => void): void {
  for (const { name, module } of enabled) {
    try {
      call(module);
    } catch (error) {
      log('not tracked by', name, error);
    }
  }
}

export const tracker = {
  services: {
    FIREBASE: { name: 'firebase', module: firebase },
    CLEVERTAP: { name: 'clevertap', module: clevertap },
  } satisfies Record<string, TrackingService>,

  configure(services: readonly TrackingService[]): void {
    enabled = services;
    log('enabled tracking services:', services.map(({ name }) => name).join(', '));
  },

  logEvent(name: EventName, params?: EventParams): void {
    if (enabled.length === 0) return;
    log('logged event:', name);
    const safeParams = params && sanitize(params);
    tellAll((service) => service.logEvent(name, safeParams));
  },

  logScreen(name: string): void {
    if (enabled.length === 0) return;
    log('logged screen:', name);
    tellAll((service) => service.logScreen(name));
  },
};
