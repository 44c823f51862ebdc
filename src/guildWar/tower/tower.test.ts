import { expect, test } from 'vitest';
import { veteran } from '../../../world/states/veteran';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { clock } from '../../engine/headless/drivers';
import { enterGame } from '../../testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { GuildWarPhase } from '../GuildWarConst';
import { goToPhase } from '../testing';
import { GuildWarView } from './GuildWarView';

const { Match, Lock, Account, Relax } = GuildWarPhase;

function openWar(): void {
  UIMgr.Ins.open(GuildWarView, ViewLayerType.Window);
  clock.advance(1);
}
const view = () => UIMgr.Ins.getView(GuildWarView)!;
const placeOf = (name: string) => {
  const { x, y } = view().g(name);
  return [x, y];
};
const ruins = () =>
  view()
    .g('towers')
    .children.filter(node => node.getComponent(GameSprite)!.source.endsWith('_broken'))
    .map(({ name }) => name);

test('soldiers wait at their castles for the call, and what they have left of the field stays until the next round', () => {
  enterGame(veteran);
  UserCacheMgr.Ins.login(1); // or the device would keep nothing
  openWar();
  goToPhase(Lock, { seconds: 30 });
  clock.advance(1);
  expect([placeOf('model_Top_l'), placeOf('model_Top_r')]).toEqual([
    [-272, -120],
    [109, 246],
  ]);
  clock.advance(8);
  expect([placeOf('model_Top_l'), placeOf('model_Top_r')]).toEqual([
    [-280, 240],
    [-170, 255],
  ]);

  clock.advance(168);
  const left = ruins();
  expect(left).toContainEqual(expect.stringMatching('castle'));
  goToPhase(Account);
  goToPhase(Relax);
  expect(ruins()).toEqual(left);
  view().close();
  openWar();
  clock.advance(1);
  expect(ruins()).toEqual(left);
  goToPhase(Match, { round: 2 });
  expect(ruins()).toEqual([]);
});
