import dayjs from 'dayjs';
import {useState} from 'react';
import {LocationType} from '@/api/records/jobs';
import {navigate} from '@/foundation/platform/navigation';
import {selectTimezones} from '@/shell/store/slices';
import {withZoneNames} from '../wizard/postJobData';
import {usePostJob} from '../wizard/PostJobProvider';
import {hasErrors, validateVisibility, type Visibility, type VisibilityErrors} from './stepRules';
import {useLookUp} from './useLookUp';
import {useScrollingPage} from './useScrollingPage';

export type VisibilityStep = Omit<ReturnType<typeof useVisibilityStep>, 'page'>;

/** The step's own copy of its fields, which reach the job only through "Preview Job Post". */
export function useVisibilityStep() {
  const {jobData, setParitalJobData} = usePostJob();
  const timeZones = useLookUp('GET_TIMEZONES', selectTimezones);
  const {page, showEnd} = useScrollingPage();
  const [showsCalendar, setShowsCalendar] = useState(false);
  const [today] = useState(() => dayjs().startOf('day').toDate());
  const [entered, setEntered] = useState<Visibility>(jobData);
  const [errors, setErrors] = useState<VisibilityErrors>({});
  const visibility = {...entered, TimeZones: withZoneNames(entered.TimeZones, timeZones.rows)};

  function enter(change: Partial<Visibility>, mended?: keyof VisibilityErrors) {
    setEntered((old) => ({...old, ...change}));
    if (mended) setErrors((old) => ({...old, [mended]: undefined}));
  }

  function toggleCalendar() {
    setShowsCalendar(!showsCalendar);
    if (!showsCalendar) showEnd();
  }

  function pickDay({year, month, day}: {year: number; month: number; day: number}) {
    enter({ToDate: new Date(year, month - 1, day)}, 'date');
    setShowsCalendar(false);
  }

  function onPressPreview() {
    const found = validateVisibility(visibility, today);
    setErrors(found);
    if (found.privacy || found.location) page.current?.scrollTo({y: 0});
    else if (found.date) showEnd();
    if (hasErrors(found)) return;
    const {PrivacySetting, LocationType: type, Locations, TimeZones, ToDate} = visibility;
    setParitalJobData({
      PrivacySetting,
      LocationType: type,
      Locations: type === LocationType.ByLocation ? Locations : [],
      TimeZones: type === LocationType.ByTimezone ? TimeZones : [],
      ToDate,
    });
    navigate('PostJobPreview');
  }

  return {page, visibility, errors, today, timeZones, showsCalendar, enter, toggleCalendar, pickDay, onPressPreview};
}
