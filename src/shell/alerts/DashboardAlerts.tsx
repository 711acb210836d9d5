import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Loader} from '@/foundation/controls/status/Loader';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {LoaderStyle, TextStyle} from '@/foundation/theme/theme';
import {AlertCard} from './AlertCard';
import {AnnouncementCard} from './AnnouncementCard';
import {useDashboardAlerts} from './useDashboardAlerts';

/** The content of the alerts sheet: account alerts and the announcement. */
export function DashboardAlerts() {
  const {alerts, announcement, isLoading, ...user} = useDashboardAlerts();
  return (
    <SheetFrame title="Alerts">
      {alerts.length || announcement ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
          {alerts.map((alert, i) => (
            <AlertCard
              key={i}
              data={alert}
              onPressAction={() => user.follow(alert.Key)}
              getCashAccId={user.fundCashAccount}
              onCancel={() => user.hide(alert.Key)}
            />
          ))}
          {announcement && <AnnouncementCard html={announcement} onCancel={user.removeAnnouncement} />}
        </ScrollView>
      ) : (
        <View style={LoaderStyle}>
          {isLoading ? <Loader size="large" /> : <Text style={TextStyle.REGULAR_LARGE}>No alerts to show</Text>}
        </View>
      )}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  cards: {gap: 12, paddingHorizontal: 16, paddingBottom: 16},
});
