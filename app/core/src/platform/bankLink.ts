export type LinkedAccount = { id: string; name?: string; mask?: string; subtype?: string };
export type BankLink = {
  publicToken: string;
  metadata: {
    institution?: { id: string; name: string };
    linkSessionId: string;
    /** Those that the resident chose. */
    accounts: LinkedAccount[];
  };
};

/**
 * Lets the resident sign in to their bank and choose an account. Returns nothing if they leave without one. `token`
 * comes from the payments service and works once.
 */
export async function linkBank(token: string): Promise<BankLink | undefined> {
  const { createPlaidLinkSession } = await import('react-native-plaid-link-sdk');
  return new Promise((resolve, reject) => {
    createPlaidLinkSession({
      token,
      onSuccess: ({ publicToken, metadata: { institution, linkSessionId, accounts } }) =>
        resolve({
          publicToken,
          metadata: {
            institution,
            linkSessionId,
            accounts: accounts.map(({ id, name, mask, subtype }) => ({
              id,
              name,
              mask,
              subtype: String(subtype),
            })),
          },
        }),
      onExit: () => resolve(undefined),
      onEvent: () => undefined, // the library calls it even if it is missing
    })
      .then((session) => session.open())
      .catch(reject);
  });
}
