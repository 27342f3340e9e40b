// What the hub and the servers call devices and their states. The local services use the same words.

export const deviceTypes = {
  HUB: 'hub',
  LOCK: 'door_lock',
  THERMOSTAT: 'thermostat',
  SWITCH: 'switch',
} as const;

export const lockStates = { LOCKED: 'locked', UNLOCKED: 'unlocked' } as const;
export const switchStates = { ON: 'on', OFF: 'off' } as const;
export const switchSubTypes = { LIGHT: 'light', PLUG: 'plug', OUTLET: 'outlet' } as const;

export const thermSubTypes = { THERMOSTAT: 'thermostat', BASEBOARD: 'baseboard' } as const;
export const thermModes = { AUTO: 'auto', COOL: 'cool', HEAT: 'heat', OFF: 'off' } as const;
export const baseBoardModes = { COMFORT: 'heat', ECO: 'eco' } as const;
export const fanModes = { AUTO: 'auto', ON: 'on' } as const;

/** What an event of the hub's channel or of the device history is about. */
export const eventCodes = {
  DEVICE_CREATED: 1,
  DEVICE_DELETED: 2,
  LOCK_CODE_CREATED: 1800,
  LOCK_CODE_UPDATED: 1820,
  LOCK_CODE_DELETED: 1710,
} as const;
/** Names of the messages on the hub's channel: its news, and its reply to a command. */
export const eventKeys = { UPDATE: 'update', RESULT: 'phx_reply' } as const;
