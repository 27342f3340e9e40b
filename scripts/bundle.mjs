// `npm run bundle`: makes the bundles for both phones, to check that they compile.
import { bundle, installPackages } from './lib.mjs';

await installPackages();
for (const platform of ['android', 'ios']) await bundle(platform);
