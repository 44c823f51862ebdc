/*
 * Sets up a game in which a test decides what the lessons are and when their conditions hold.
 * `teach` fills both tables, takes the module through a new login and returns `happen`, with which
 * the test moves the lessons on.
 */
import { Guides } from '../../world/game/guide/guide';
import { fill } from '../core/tables/testing';
import { clock } from '../engine/headless/drivers';
import { enterGame } from '../testing';
import { GuideModule } from './GuideModule';
import { GuideStepTable } from './GuideStepTable';
import { GuideTable } from './GuideTable';

const firstLesson = { id: 1, startCond: '', endCond: 'learnt', steps: '[1,2]', order: 1, pre: 0, stageRange: '[1,99]' };
const noStep = { startCond: '', targetFormula: '', actionFormula: '', lockBits: 0, handType: 1, storyId: 0, tip: '' };

type Lesson = Partial<typeof firstLesson>;
type Step = Partial<typeof noStep>;

/**
 * A new player on the home screen, with these lessons. They have two steps, which are done when the variables "one" and
 * "two" are 1.
 */
export function teach(lessons: readonly Lesson[] = [{}], step: Step = {}) {
  const player = enterGame();
  // The server's list has to agree with the empty record that is applied below.
  player.get(Guides).finished.clear();
  const guide = GuideModule.Ins;
  for (const name of ['one', 'two', 'learnt']) guide.evaluator.setVar(name, 0);
  const rows = lessons.map(lesson => ({ ...firstLesson, ...lesson }));
  // Values go by position and must follow the table's columns; the 0 after the id fills the unread
  // one.
  fill(
    GuideTable,
    ...rows.map(row => [row.id, 0, row.startCond, row.endCond, row.steps, row.order, row.pre, row.stageRange, 0]),
  );
  const { startCond, targetFormula, actionFormula, lockBits, handType, storyId, tip } = { ...noStep, ...step };
  // The two steps differ only in their id and in the variable that ends them.
  const steps = ['one', 'two'].map((end, i) => [
    i + 1,
    startCond,
    end,
    targetFormula,
    actionFormula,
    lockBits,
    handType,
    storyId,
    '',
    tip,
    0,
  ]);
  fill(GuideStepTable, ...steps);
  const record = { guide: '{}' };
  // The tables were filled after the game was entered, so the module goes through logout, record
  // and login once more.
  guide.onLogout();
  guide.applyServerGuide(record);
  guide.onLogin();
  /** These variables are 1 from now on. */
  const happen = (...names: string[]) => {
    for (const name of names) guide.evaluator.setVar(name, 1);
    guide.checkGuide();
    // Gives views time to open or close and the server time to answer.
    clock.advance(1);
  };
  // The first check runs before the test gets hold of anything, so a function that a condition
  // calls has to be registered before `teach`.
  happen();
  return { player, guide, happen };
}
