import { expect, test, vi } from 'vitest';
import { FormulaEvaluator } from './FormulaEvaluator';

function evaluator() {
  const formulas = new FormulaEvaluator();
  const calls: unknown[][] = [];
  formulas.setVar('a', 0);
  formulas.setVar('lv', 12);
  formulas.setVar('hero', { star: { num: 3 }, name: 'Ann' });
  formulas.setFunc('sum', numbers => numbers.reduce<number>((sum, number) => sum + Number(number), 0));
  formulas.setFunc('note', args => void calls.push(args));
  return { formulas, calls };
}

test.each<[string, unknown]>([
  ['', true],
  [' ; ', true],
  ['8-2+1', 5],
  ['8/2*2', 2],
  ['(8-2)+1', 7],
  ['2*-3', -6],
  ['-5+3', -2],
  ['0.5*lv', 6],
  ['hero.star.num+1', 4],
  ['hero.pet.num', undefined],
  ['nobody.x>1', false],
  ['lv==12&&hero.name=="Ann"', true],
  ['!a', true],
  ['!lv==false', true],
  ['a!=lv', true],
  ['0||a', false],
  ['1>0?3:4', '3'],
  ['0?1:lv>20?2:lv>10?3:4', '3'],
  ['TRUE', true],
  ['1,lv,x', ['1', 12, 'x']],
  ['sum(1,sum(2,3),lv)*2', 36],
  ['a?sum(1):sum(2)', 2],
  ['sum()', 0],
  ['a=0', 0],
])('%s', (text, value) => {
  expect(evaluator().formulas.run(text)).toEqual(value);
});

test('what is broken has no value, calls nothing and is reported once', () => {
  const reports = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { formulas, calls } = evaluator();
  const broken = ['note(1)+later(2)', 'note(1))', '(note(1)', 'note(1):2'];
  for (const text of [...broken, ...broken]) expect(formulas.run(text)).toBeUndefined();
  expect(calls).toEqual([]);
  expect(reports.mock.calls.map(([, text]) => text)).toEqual(broken);
  formulas.setFunc('later', ([value]) => value);
  expect(formulas.run('note(1)+later(2)')).toBe(2);
});

test('of a choice one side is called, of other operators both', () => {
  const { formulas, calls } = evaluator();
  formulas.run('a?note(1):note(MailBoxView,hero)');
  formulas.run('a&&note(2)');
  expect(calls).toEqual([['MailBoxView', { star: { num: 3 }, name: 'Ann' }], ['2']]);
});
