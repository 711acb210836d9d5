const labels = {
  code: 'code, KB brotli',
  time: 'time, ms',
  longTasks: 'long tasks, ms',
  codeAfterTap: 'code, KB brotli',
  timeAfterTap: 'time, ms',
  longTasksAfterTap: 'long tasks, ms',
  heapAtRest: 'heap at rest, MB',
  frames: 'frames a second',
  blank: 'blank share, %',
  heapAfterScrolling: 'heap after 200 rows, MB',
  heapAfterSecond: 'heap, second time, MB',
  heapAfterThird: 'heap, third time, MB',
  heapGrowth: 'growth, %',
  bytecode: 'bytecode, KB',
  startModules: 'modules run at start',
};

const printRow = (label, cells, note = '') =>
  console.log(`  ${label.padEnd(26)}${cells.map((cell) => cell.padStart(11)).join('')}  ${note}`.trimEnd());

const formatGoal = ({min, max, absolute}) => `${min ? '≥' : '≤'} ${absolute ? '' : '× '}${min ?? max}`;
const isMissed = ({min = -Infinity, max = Infinity}, value) => value < min || value > max;

export const printHeading = () => printRow('', ['app', 'blank app', 'ratio', 'goal']);

/** Prints an entry's figures beside the blank app's, and returns how many of its goals it misses. */
export function printFigures(title, figures, blankApp, goals = {}) {
  console.log(`\n${title}`);
  let misses = 0;
  for (const [name, value] of Object.entries(figures)) {
    const [base, goal] = [blankApp[name], goals[name]];
    const ratio = value / base;
    const isMiss = goal && isMissed(goal, goal.absolute ? value : ratio);
    if (isMiss) misses++;
    printRow(
      labels[name],
      [
        value.toFixed(1),
        base?.toFixed(1) ?? '',
        base && !goal?.absolute ? `× ${ratio.toFixed(2)}` : '',
        goal ? formatGoal(goal) : '',
      ],
      isMiss ? 'MISSED' : '',
    );
  }
  return misses;
}
