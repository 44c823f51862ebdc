import { expect, test, vi } from 'vitest';
import { ModelSwapTable } from '../data/tables/ModelSwapTable';
import { SDKMgr } from '../platform/SDKMgr';
import { heroModelPath } from './heroModelPath';

test.each([
  ['listed, switch on', 1, '1001', 'ext_model/1001/1001'],
  ['listed, switch off', 0, '1001', 'model/1001/1001'],
  ['not listed', 1, '1002', 'model/1002/1002'],
])('a model that is %s', (_, isOn, model, path) => {
  vi.spyOn(SDKMgr.Ins, 'getSwitch').mockReturnValue(isOn);
  ModelSwapTable.parse(['', '', '', '', '1001\t1003\t0'].join('\r\n'));
  expect(heroModelPath(model)).toBe(path);
});
