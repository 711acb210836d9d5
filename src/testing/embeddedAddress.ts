import {screen} from '@testing-library/react-native';

/** The address in the frame of the `EmbeddedPage` on the screen, if there is one. */
export function embeddedAddress() {
  const html: string = screen.queryByTestId('ViewEmbeddedPage')?.props.source.html ?? '';
  return /<iframe src="([^"]*)"/.exec(html)?.[1].replaceAll('&#38;', '&');
}
