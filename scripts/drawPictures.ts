// Run by hand after changing the drawings; the generated images are committed.
import {mkdirSync, rmSync, writeFileSync} from 'node:fs';
import {dirname} from 'node:path';
import {chromium} from '@playwright/test';
import {findChromium} from './chromium.mjs';
import {drawPerson, people} from './pictures/people';
import {fileIcons} from './pictures/fileIcons';
import {appIcons, defaultAvatars, logo, maintenance, notificationIcon, slides} from './pictures/app';
import {documents} from './pictures/documents';
import {samplePapers, selfieGuidelines} from './pictures/identity';
import {paymentIcons, securityCodeHelp} from './pictures/payments';
import {browserLogos, socialLogos} from './pictures/social';
import {works} from './pictures/works';

/**
 * `svg` is markup without its root element, `box` the width and height in the drawing's own
 * coordinates, and `size` the image in pixels. Keep their proportions alike, or the drawing gets
 * empty margins: 226 by 290 becomes 452 by 580, exactly double.
 */
type Picture = {svg: string; box: [number, number]; size: [number, number]};
/**
 * Keys are file paths relative to `sandbox/pictures`. A key that is set twice keeps the later
 * picture.
 */
const pictures: Record<string, Picture> = {
  'logo.png': {svg: logo, box: [256, 68], size: [482, 128]},
  'maintenance.png': {svg: maintenance, box: [226, 290], size: [452, 580]},
};
for (const [name, svg] of Object.entries(appIcons))
  pictures[`app/${name}.png`] = {svg, box: [64, 64], size: [216, 216]};
for (const [name, svg] of Object.entries(defaultAvatars))
  pictures[`ScreenIcon/${name}.png`] = {svg, box: [200, 200], size: [256, 256]};
for (const [name, svg] of Object.entries(socialLogos))
  pictures[`social/${name}.png`] = {svg, box: [256, 256], size: [120, 120]};
for (const [name, svg] of Object.entries(browserLogos))
  pictures[`browsers/${name}.png`] = {svg, box: [256, 256], size: [56, 56]};
for (const [name, svg] of Object.entries(slides))
  pictures[`welcome/${name}.png`] = {svg, box: [600, 480], size: [900, 720]};
for (const [name, look] of Object.entries(people))
  pictures[`people/${name}.png`] = {svg: drawPerson(look), box: [200, 200], size: [256, 256]};
for (const [name, svg] of Object.entries(works))
  pictures[`work/${name}.png`] = {svg, box: [640, 480], size: [800, 600]};
for (const [name, svg] of Object.entries(fileIcons))
  pictures[`workroom/${name}.png`] = {svg, box: [96, 96], size: [96, 96]};
for (const [name, svg] of Object.entries(samplePapers))
  pictures[`papers/${name}.png`] = {svg, box: [320, 200], size: [640, 400]};

// The app icons overwrite those in `assets`.
for (const [name, svg] of Object.entries(appIcons))
  pictures[`../../assets/${name}.png`] = {svg, box: [64, 64], size: [1024, 1024]};
// `../../` climbs out of `sandbox/pictures` to the `assets` folder beside `sandbox`.
pictures['../../assets/notification.png'] = {svg: notificationIcon, box: [64, 64], size: [96, 96]};
for (const [name, svg] of Object.entries(paymentIcons))
  pictures[`../../assets/payments/${name}.png`] = {svg, box: [96, 64], size: [144, 96]};
// Shares a folder with the payment icons, so a name used in both would replace the icon.
for (const [name, svg] of Object.entries(securityCodeHelp))
  pictures[`../../assets/payments/${name}.png`] = {svg, box: [160, 100], size: [480, 300]};
// These already come with their own box and size.
for (const [name, picture] of Object.entries(selfieGuidelines)) pictures[`../../assets/idv/${name}.png`] = picture;

/**
 * Renders the pictures to PNG in a browser page, then prints the documents to PDF. One page serves
 * for all of them, so they have to be drawn one after another.
 */
async function draw() {
  const folder = 'sandbox/pictures';
  // Clears out pictures whose drawings are gone. Files in `assets` lie outside this folder, so
  // they are overwritten but not cleared.
  rmSync(folder, {recursive: true, force: true});
  const browser = await chromium.launch({executablePath: findChromium()});
  const page = await browser.newPage();
  for (const [file, {svg, box, size}] of Object.entries(pictures)) {
    // The screenshot covers the viewport, so this sets the size of the image.
    await page.setViewportSize({width: size[0], height: size[1]});
    await page.setContent(
      `<style>body{margin:0}svg{display:block}</style><svg xmlns="http://www.w3.org/2000/svg" width="${size[0]}" height="${size[1]}" viewBox="0 0 ${box[0]} ${box[1]}">${svg}</svg>`,
    );
    mkdirSync(dirname(`${folder}/${file}`), {recursive: true});
    // Without the page's white background, unpainted parts stay transparent.
    writeFileSync(`${folder}/${file}`, await page.screenshot({omitBackground: true}));
  }
  // Not recursive: it relies on the folder made for the pictures above and on `files` having been
  // removed at the start.
  mkdirSync(`${folder}/files`);
  for (const [name, html] of Object.entries(documents)) {
    await page.setContent(
      `<style>body{font:12pt/1.6 sans-serif;color:#293246}h1{color:#2677C5}td{padding:4px 24px 4px 0}</style>${html}`,
    );
    await page.pdf({
      path: `${folder}/files/${name}.pdf`,
      format: 'A4',
      margin: {top: '25mm', left: '25mm', right: '25mm'},
    });
  }
  await browser.close();
}
// Nothing waits for the result; a failure surfaces as an unhandled rejection, which makes Node
// exit with an error.
void draw();
