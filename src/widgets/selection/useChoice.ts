import {useState} from 'react';

/** A step's choice until it is confirmed. It starts as the wizard's value, and follows when that changes. */
export function useChoice<Item>(held: Item | undefined, onSelect: (item: Item) => void) {
  const [lastHeld, setLastHeld] = useState(held);
  const [chosen, setChosen] = useState(held);
  const [isMissing, setIsMissing] = useState(false);

  function choose(item: Item | undefined) {
    setChosen(item);
    if (item) setIsMissing(false);
  }

  if (held !== lastHeld) {
    setLastHeld(held);
    choose(held);
  }

  return {chosen, choose, isMissing, confirm: () => (chosen ? onSelect(chosen) : setIsMissing(true))};
}
