/** Who may sign in. The start script prints this list. */
export const demoPassword = 'tolva-demo';

export const demoAccounts = [
  { email: 'resident@example.test', shows: 'the full experience, everything switched on' },
  { email: 'payments@example.test', shows: 'payments only' },
  { email: 'linked@example.test', shows: 'two linked accounts at different properties' },
  { email: 'alex.rivera@example.test', shows: "the first one's roommate: sign in to both and chat" },
  { email: 'branded@example.test', shows: "a property's own colours and logo" },
  {
    email: 'staff@example.test',
    shows: 'staff, who can act as a resident: open /spoof and enter an id from 101 to 105',
  },
  { email: 'moved@example.test', shows: 'a property that the app does not serve yet' },
] as const;
