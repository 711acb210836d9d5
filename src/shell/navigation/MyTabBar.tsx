import {Pressable, StyleSheet, Text, View} from 'react-native';
import {navigate, type RouteName} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

export interface Tab {
  name: RouteName;
  icon: IconName;
  label: string;
  testID: string;
}

export function MyTabBar({tabs, focused}: {tabs: Tab[]; focused: number}) {
  return (
    <View style={styles.bar}>
      {tabs.map(({name, icon, label, testID}, i) => {
        const isFocused = i === focused;
        return (
          <Pressable
            key={name}
            role="button"
            aria-label={label}
            aria-selected={isFocused}
            style={styles.tab}
            onPress={() => !isFocused && navigate(name as 'Messages')}
            testID={TestIDType.Tab + testID}
          >
            <RuvoIcon name={icon} size={30} color={isFocused ? RuvoColor.PRIMARY : RuvoColor.GREY300} />
            <Text numberOfLines={1} style={[styles.label, isFocused && {color: RuvoColor.BLACK}]}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', height: 64, backgroundColor: RuvoColor.WHITE},
  tab: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  label: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY300, marginTop: 4, textAlign: 'center'},
});
