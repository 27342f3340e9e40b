import type { guides as phone } from './guides';
import { createLocalOutbox } from './localOutbox';

const send = createLocalOutbox('guides');

export const guides: typeof phone = {
  setup: async () => send({ call: 'setup' }),
  startSession: async (visitor) => send({ call: 'startSession', visitor }),
  endSession: async () => send({ call: 'endSession' }),
  follow: (Container) => Container,
};
