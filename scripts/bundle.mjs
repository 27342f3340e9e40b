// `npm run bundle`: what the phones would load, as a proof that both builds compile.
import { bundle, installPackages } from './lib.mjs';

await installPackages();
for (const platform of ['android', 'ios']) await bundle(platform);
