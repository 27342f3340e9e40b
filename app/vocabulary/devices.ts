// What the hub and the servers call devices and their states. The local services speak the same words.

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
