import { expect, test } from 'vitest';
import { keepPorts, port } from './port';

test('whatever a test puts into ports, the next one finds them as they were', () => {
  const toasts = port({ show: (): string => 'nobody' });
  const pages = port(new Map([['bag', 1]]));
  const managers = port(['first', 'second']);
  const undo = keepPorts();
  toasts.show = () => 'somebody';
  pages.set('bag', 2).set('mail', 3);
  managers.push('third');
  undo();
  expect([toasts.show(), [...pages], managers]).toEqual(['nobody', [['bag', 1]], ['first', 'second']]);
});
