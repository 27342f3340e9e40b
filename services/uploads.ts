import { randomUUID } from 'node:crypto';
import { addressOf } from './addresses';
import type { UploadedFile } from './http/body';
import { Refusal } from './http/reply';
import type { World } from './world';

/** Stores a resident's file, and returns the address at which it is shown. */
export function keepFile({ uploads }: World, file: UploadedFile): string {
  const name = randomUUID();
  uploads.set(name, file);
  return addressOf('pages', `/uploads/${name}`);
}

export function keepPicture(world: World, file: UploadedFile | undefined): string {
  if (!file?.type.startsWith('image/')) throw new Refusal(422, 'This file is not a picture.', 'invalid_file');
  return keepFile(world, file);
}
