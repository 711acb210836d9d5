import type {SheetOptions} from './layers';

interface Surroundings {
  windowHeight: number;
  bottomInset: number;
  keyboard: number;
}

/** Of the sheet with its cross, from the wanted height of its content. */
export function sheetHeight(
  {height, minusHeight = 0, hideCrossButton, avoidKeyboard}: Partial<SheetOptions>,
  {windowHeight, bottomInset, keyboard}: Surroundings,
) {
  const extra = bottomInset + (bottomInset > 10 ? 20 : 0) + (hideCrossButton ? 0 : 60);
  const wanted = (height ? Math.min(height + extra, windowHeight) : windowHeight) - minusHeight;
  return avoidKeyboard ? Math.min(wanted, windowHeight - keyboard) : wanted;
}
