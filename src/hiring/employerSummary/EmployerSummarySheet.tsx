import {ScrollView, StyleSheet} from 'react-native';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import type {EmployerSummary} from './employerSummary';
import {EmpSummaryTab} from './EmpSummaryTab';

/** The content of a full-height sheet. */
export const EmployerSummarySheet = ({employer}: {employer?: EmployerSummary}) => (
  <SheetFrame title="Employer Summary">
    <ScrollView contentContainerStyle={styles.summary}>
      <EmpSummaryTab empDetails={employer} showDisplayName />
    </ScrollView>
  </SheetFrame>
);

const styles = StyleSheet.create({summary: {paddingTop: 4}});
