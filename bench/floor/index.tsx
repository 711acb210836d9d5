// The benchmark's baseline: a blank app with the same libraries and one list of 1,000 cards.
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {FlashList} from '@shopify/flash-list';
import {registerRootComponent} from 'expo';
import {Card, rows} from './cards';

const List = () => (
  <FlashList data={rows} keyExtractor={(row) => row.id} renderItem={({item}) => <Card item={item} />} />
);

const Stack = createNativeStackNavigator();

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="Jobs" component={List} />
    </Stack.Navigator>
  </NavigationContainer>
));
