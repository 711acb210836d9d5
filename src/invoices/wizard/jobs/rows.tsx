/*
 * Draws the tappable rows for jobs and past employers, and the placeholder shown while jobs load.
 * The rows share `ChevronRow`, which supplies the press feedback, the test ID and the arrow, and
 * they differ only in the content placed inside it. The placeholder uses the same row style, so
 * padding and border stay alike when real rows replace it.
 */
import type {PropsWithChildren} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {AwardedProject, PastEmployer} from '@/api/records/createInvoice';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {JobHeading, JobSummary} from '../frame/SelectedAwardedJob';
import {stepStyles} from '../frame/stepStyles';

type RowProps<Item> = {item: Item; onPress: () => void};

/**
 * The children are laid out in a row before the arrow, so one of them has to take up the free
 * width to push the arrow to the edge. `name` becomes the end of the test ID.
 */
const ChevronRow = ({name, onPress, children}: PropsWithChildren<{name: string; onPress: () => void}>) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({pressed}) => [styles.row, pressed && styles.pressed]}
    testID={TestIDType.Action + name}
  >
    {children}
    <RuvoIcon name="chevron-right" size={20} color={RuvoColor.GREY400} />
  </Pressable>
);

/**
 * The `ProjectID` in the name gives each job its own test ID.
 */
export const AwardedJob = ({item, onPress}: RowProps<AwardedProject>) => (
  <ChevronRow name={`AwardedJob${item.ProjectID}`} onPress={onPress}>
    <JobSummary item={item} />
  </ChevronRow>
);

/** A job in the list of one employer, so the row leaves the employer out. */
export const SelectJobItem = ({item, onPress}: RowProps<AwardedProject>) => (
  <ChevronRow name={`SelectJob${item.ProjectID}`} onPress={onPress}>
    <View style={stepStyles.texts}>
      <JobHeading item={item} />
    </View>
  </ChevronRow>
);

/** An employer's picture beside name and billing code. Put it in a row. */
export const EmployerSummary = ({employer}: {employer: PastEmployer}) => (
  <>
    <Avatar address={employer.ScreenImage} size={44} />
    <View style={stepStyles.texts}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>{employer.ScreenName}</Text>
      <Text style={stepStyles.note}>{employer.BillingCode}</Text>
    </View>
  </>
);

/**
 * The name is fixed, so all past employers share one test ID and have to be told apart by position
 * or text.
 */
export const PastEmployerItem = ({item, onPress}: RowProps<PastEmployer>) => (
  <ChevronRow name="PastEmployer" onPress={onPress}>
    <EmployerSummary employer={item} />
  </ChevronRow>
);

/**
 * The three bars name box 1 in `belongs_to`, which matches the `primary_key` of the flexible
 * middle box; change the two together. The outer boxes stand for the picture and the arrow.
 */
export const AwardedJobSkeletonLoader = () => (
  <Skeleton
    root={styles.row}
    levelone={[
      {attributes: {width: 44, height: 44}},
      {primary_key: 1, attributes: {flex: 1, gap: 6}},
      {attributes: {width: 12, height: 20}},
    ]}
    leveltwo={[
      {belongs_to: 1, attributes: {width: '70%', height: 14}},
      {belongs_to: 1, attributes: {width: '40%', height: 14}},
      {belongs_to: 1, attributes: {width: '90%', height: 14}},
    ]}
  />
);

const styles = StyleSheet.create({
  row: {
    ...stepStyles.row,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: RuvoColor.GREY200,
  },
  pressed: {backgroundColor: RuvoColor.GREY100},
});
