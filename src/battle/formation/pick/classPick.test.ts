import { expect, test, vi } from 'vitest';
import { veteran } from '../../../../world/states/veteran';
import { toast } from '../../../core/open/toast';
import { FeatureId } from '../../../data/FeatureId';
import { HeroClass } from '../../../data/HeroClass';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroProxy } from '../../../hero/HeroProxy';
import { enterGame } from '../../../testing';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { TeamHeroItem } from '../board/TeamHeroItem';
import { FormationModule } from '../teams/FormationModule';
import { FormationProxy } from '../teams/FormationProxy';
import { ClassHeroPickPanel } from './ClassHeroPickPanel';
import type { HeroPickItem } from './HeroPickItem';

const funcId = FeatureId.StarBoss;
const heroOf = (kind: number) => HeroModule.Ins.heroOfKind(kind)!.uuid;
const names = (uuids: readonly (string | undefined)[]) =>
  uuids.map(uuid => HeroModule.Ins.heroName(HeroModule.Ins.getHero(uuid ?? '')?.code ?? 0) ?? '').join();

function tapOn(view: View<unknown>, name: string) {
  const list = view.c('heroes', ScrollListView<HeroPickItem>);
  const index = list.items.findIndex(({ hero }) => names([hero.uuid]) === name);
  tap(index < 0 ? view.g(name) : list.getCellNode(index)!);
  clock.advance(1);
}

test('a fight that asks for a class has a team of its own, and only a fitting one is confirmed', () => {
  enterGame(veteran);
  const toasts: string[] = [];
  toast.show = text => void toasts.push(text);
  HeroProxy.Ins.voidBind({ voidHeroUuid: heroOf(801), boundHeroUuid: heroOf(304) });
  FormationProxy.Ins.putHero({ funcId, teamId: 2, heroUuid: heroOf(10), pos: 3 });
  const onConfirm = vi.fn().mockReturnValue(true);
  const view = openView(ClassHeroPickPanel, { funcId, teamId: 1, heroClass: [HeroClass.Tank], onConfirm });
  clock.advance(1);
  const board = view.c('board', TeamHeroItem);
  const grayOnes = () => board.slots.filter(({ data }) => data.hero?.gray).length;
  const { items } = view.c('heroes', ScrollListView<HeroPickItem>);
  const fitting = names(items.flatMap(({ hero, gray }) => (gray ? [] : hero.uuid)));
  expect([view.c('tip', GameLabel).string, fitting]).toEqual(['可选择坦克出战', '石破军,无相,寒江']);

  for (const name of ['okBtn', '紫霄', 'okBtn', '寒江', '无相']) tapOn(view, name);
  expect([names(board.posArray), grayOnes(), toasts]).toEqual([
    '紫霄,寒江,,,',
    1,
    ['请先上阵灵将', '阵容不符合要求', '与其绑定的灵将已在队伍中'],
  ]);

  tapOn(view, '紫霄');
  const select = UIMgr.Ins.getView('HeroSelectView') as View<unknown>;
  for (const name of ['石破军', 'okBtn']) tapOn(select, name);
  const secondTeam = names([...FormationModule.Ins.posMap(funcId, 2).keys()]);
  expect([names(board.posArray), grayOnes(), secondTeam]).toEqual(['石破军,寒江,,,', 0, '紫霄']);
  tapOn(view, 'okBtn');
  expect([onConfirm.mock.calls, view.isOpen]).toEqual([
    [[[heroOf(10), heroOf(304), undefined, undefined, undefined]]],
    false,
  ]);
});
