/*
 * Installs what is needed, builds the gallery, then serves it from `dist/gallery` in both editions
 * and prints the two addresses.
 */
import {buildGallery, install} from './setUp.mjs';

await install();
await buildGallery();

const {startMarketplace} = await import('./marketplace.mjs');
process.env.EMPLOYER_PORT ??= '4103';
process.env.FREELANCER_PORT ??= '4104';
const {employer, freelancer} = await startMarketplace({app: 'dist/gallery'});
console.log(`\nThe controls in the employer edition: ${employer}\nand in the freelancer edition: ${freelancer}\n`);
