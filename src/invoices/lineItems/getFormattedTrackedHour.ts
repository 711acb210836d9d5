/** Decimal hours as hours and minutes: 1.5 is "1:30", no time at all is "0". */
export function getFormattedTrackedHour(decimalHours: number | string | null | undefined) {
  const [hours, hundredths] = (Number(decimalHours) || 0).toFixed(2).split('.').map(Number);
  if (hours <= 0 && !hundredths) return String(hours);
  return `${hours}:${String(Math.round((hundredths * 60) / 100)).padStart(2, '0')}`;
}
