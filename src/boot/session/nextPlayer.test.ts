import { expect, test, vi } from 'vitest';
import { veteran } from '../../../world/states/veteran';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { FeatureId } from '../../data/FeatureId';
import { RoleModule } from '../../player/RoleModule';
import { enterGame } from '../../testing';
import { GameMgr } from './GameMgr';
import { gamePort } from './gamePort';

test('what is open from the first level on is open to whoever plays after a logout', () => {
  enterGame(veteran);
  const { info } = RoleModule.Ins;
  vi.spyOn(gamePort, 'startLogin').mockReturnValue();
  GameMgr.Ins.restart();
  RoleModule.Ins.applySnapshot({ ...info!, level: 1 });
  expect(FunctionOpenMgr.Ins.checkOpen(FeatureId.Guild, false).allow).toBe(true);
});
