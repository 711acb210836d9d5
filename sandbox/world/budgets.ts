/** What an employer can choose for a job; the ids are those of the look-up lists. */
export const budgets = [
  {ID: 1, Name: 'Under $250'},
  {ID: 2, Name: '$250 - $500'},
  {ID: 3, Name: '$500 - $1,000'},
  {ID: 4, Name: '$1,000 - $2,500'},
  {ID: 5, Name: '$2,500 - $5,000'},
  {ID: 6, Name: '$5,000 - $10,000'},
  {ID: 7, Name: 'More than $10,000'},
];

export const durations = [
  {ID: 1, Description: 'Less than 1 week'},
  {ID: 2, Description: '1 to 4 weeks'},
  {ID: 3, Description: '1 to 3 months'},
  {ID: 4, Description: '3 to 6 months'},
  {ID: 5, Description: 'More than 6 months'},
];

export const weeklyHours = [
  {ID: 1, Hours: 10},
  {ID: 2, Hours: 20},
  {ID: 3, Hours: 30},
  {ID: 4, Hours: 40},
];
