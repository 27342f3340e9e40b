/** A browser forgets them with the page. */
export const readPickedContent = async (_uri: string): Promise<string | undefined> => undefined;
