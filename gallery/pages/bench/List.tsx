/*
 * Feeds the rows shared with the floor benchmark to RuvoFlatList, so that the list component can
 * be timed with the same cards.
 */
import {useState} from 'react';
import {Card, rows} from '../../../bench/floor/cards';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import type {Entry} from '../../App';

/**
 * Defined outside Cards so that a change of showHeader does not hand the list a new renderItem.
 */
const renderCard = ({item}: {item: (typeof rows)[number]}) => <Card item={item} />;

/** The benchmark's list: the baseline app's cards in our own list component. */
function Cards() {
  const [showHeader, setShowHeader] = useState(true);
  return (
    <RuvoFlatList
      header={<></>}
      showHeader={showHeader}
      setShowHeader={setShowHeader}
      data={rows}
      keyExtractor={(row) => row.id}
      renderItem={renderCard}
    />
  );
}

export default [{name: '1,000 cards', height: 700, states: {'': <Cards />}}] satisfies Entry[];
