/** Props for a button beside an input: on the web a press would otherwise blur the input and lose its selection. */
export const keepsFocus: object = {onMouseDown: (event: {preventDefault: () => void}) => event.preventDefault()};
