import { log } from '../services/logger';

/** The content of a file that was picked before the app was ended, as text. The phone keeps it until it needs the room. */
export async function readPickedContent(uri: string): Promise<string | undefined> {
  try {
    const { File } = await import('expo-file-system');
    return await new File(uri).base64();
  } catch (error) {
    log('a picked file is gone', error);
    return undefined;
  }
}
