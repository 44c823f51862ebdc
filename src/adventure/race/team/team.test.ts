import { expect, test } from 'vitest';
import { withFreePlace } from '../../../../world/states/veteran';
import { TeamHeroItem } from '../../../battle/formation/board/TeamHeroItem';
import type { TeamPosItem } from '../../../battle/formation/board/TeamPosItem';
import { toast } from '../../../core/open/toast';
import { HeroClass } from '../../../data/HeroClass';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { HeroModule } from '../../../hero/HeroModule';
import { enterGame } from '../../../testing';
import { ClassTabs } from '../../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { View } from '../../../ui/view/View';
import { AdvTeamView } from './AdvTeamView';

const nameOf = (uuid = '') => HeroModule.Ins.heroName(HeroModule.Ins.getHero(uuid)?.code ?? 0) ?? '';

test('the contest has a team of its own, which begins as the main team', () => {
  enterGame(withFreePlace);
  const toasts: string[] = [];
  toast.show = text => void toasts.push(text);
  const view = openView(AdvTeamView);
  const board = view.c('board', TeamHeroItem);
  const team = () => board.posArray.map(nameOf).join();
  const tapHero = (name: string, of: View<unknown> = view) => {
    clock.advance(0.5);
    const list = of.c('heroes', ScrollListView<TeamPosItem>);
    tap(list.getCellNode(list.items.findIndex(item => nameOf(item!.hero.uuid) === name))!);
    clock.advance(0.5);
  };
  const select = () => UIMgr.Ins.getView('HeroSelectView') as View<unknown>;
  const tapPlace = (pos: number, then: string, hero = '') => {
    tap(board.slots[pos - 1]!.node);
    clock.advance(1);
    if (hero) tapHero(hero, select());
    tap(select().g(then));
    clock.advance(1);
  };

  const main = HeroModule.Ins.posArray.map(nameOf).join();
  expect(team()).toBe(main);
  tapHero('凌霄');
  tapHero('九霞');
  expect([toasts, team()]).toEqual([['已上阵'], '凌霄,寒江,白芷,紫霄,九霞']);
  view.c('classes', ClassTabs).select(HeroClass.Tank);
  clock.advance(0.5);
  expect([view.c('heroes', ScrollListView).items.length, board.placedCount]).toEqual([2, 5]);
  tapPlace(1, 'okBtn', '墨刃');
  tapPlace(2, 'removeBtn');
  tap(UIMgr.Ins.getView('HeroResetPopup')!.g('keepBtn'));
  clock.advance(1);
  expect(team()).toBe('墨刃,,白芷,紫霄,九霞');
  expect(HeroModule.Ins.posArray.map(nameOf).join()).toBe(main);
});
