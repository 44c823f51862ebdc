import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { HeroModule } from '../../hero/HeroModule';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Equip } from '../../net/records/Equip';
import { enterGame } from '../../testing';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { EquipModule } from '../EquipModule';
import { GearSlotKind, heroGear } from '../heroGear';
import { EquipAdvancePopup } from '../piece/EquipAdvancePopup';
import { EquipTipPopup } from '../piece/EquipTipPopup';
import type { EquipSlotItem } from './EquipSlotItem';
import { HeroEquipPanel } from './HeroEquipPanel';

let hero: string;

beforeEach(() => {
  enterGame();
  for (const kind of heroGear.keys()) if (kind !== GearSlotKind.Equip) heroGear.delete(kind);
  hero = HeroModule.Ins.heroOfKind(401)!.uuid;
});

const pieces = (panel: HeroEquipPanel) => {
  clock.advance(0.1);
  const list = panel.c('pieces', LayoutListView<EquipSlotItem>);
  return list.items.map((_, i) => list.itemComponentAt(i)!);
};
const shownButtons = (panel: HeroEquipPanel) =>
  ['resetBtn', 'allBtn', 'strengthenBtn', 'maxLabel'].filter(name => panel.g(name).active);
/** Levels and grades of all that the hero wears. */
const setPieces = (level: number, ...grades: number[]) =>
  EquipModule.Ins.putEquips(
    EquipModule.Ins.equipsOfHero(hero).map((equip, i) => ({ ...equip, level, sectionLevel: grades[i]! })),
  );

test('a piece is chosen and strengthened; beside it, all are dealt with at once', () => {
  const panel = openView(HeroEquipPanel, { myHeroUuid: hero });
  expect(shownButtons(panel)).toEqual(['resetBtn', 'allBtn']);
  tap(pieces(panel)[1]!.node);
  clock.advance(1);
  UIMgr.Ins.close(EquipTipPopup);
  clock.advance(1);
  expect([shownButtons(panel), pieces(panel).map(({ mark }) => mark.active)]).toEqual([
    ['strengthenBtn'],
    [false, true, false, false],
  ]);
  tap(panel.g('strengthenBtn'));
  expect(EquipModule.Ins.equipsOfHero(hero).map(({ level }) => level)).toEqual([1, 11, 1, 1]);
  setPieces(100, 5, 5, 5, 5);
  expect(shownButtons(panel)).toEqual(['maxLabel']);
  const { x, y } = panel.g('ground').worldRect();
  tap({ x: x + 8, y: y + 8 });
  expect(shownButtons(panel)).toEqual(['resetBtn', 'allBtn']);
});

test("somebody else's hero is only looked at", () => {
  const equipList = [ProtoCodec.create(Equip, { uuid: 'theirs', code: 80000001, level: 50, sectionLevel: 2 })];
  const panel = openView(HeroEquipPanel, { hero: HeroModule.Ins.getHero(hero)!, equipList });
  const names = () => pieces(panel).map(({ data }) => data.thing?.name);
  expect([names(), shownButtons(panel)]).toEqual([['紫电剑'], []]);
  tap(pieces(panel)[0]!.node);
  clock.advance(1);
  const tip = UIMgr.Ins.getView(EquipTipPopup)!;
  expect([tip.c('pieceLevel', GameLabel).string, tip.g('suit').active, shownButtons(panel)]).toEqual([
    '等级：50',
    false,
    [],
  ]);
});

test('the next grade of a piece, with what it adds to those that have it already', () => {
  setPieces(15, 0, 1, 1, 1);
  const { uuid } = EquipModule.Ins.equipsOfHero(hero)[0]!;
  const popup = openView(EquipAdvancePopup, { equipUuid: uuid });
  expect([popup.c('newName', GameLabel).string, popup.c('advanceBtn', ColorCostBtn).cost?.num]).toEqual(['寒玉剑', 10]);
  const suitOf = (icon: string) => {
    popup.c(icon, ItemIcon).loader!.showTip();
    clock.advance(1);
    const tip = UIMgr.Ins.getView(EquipTipPopup)!;
    return tip.g('suit').active && tip.c('suitNum', GameLabel).string;
  };
  expect(['oldIcon', 'newIcon'].map(suitOf)).toEqual([false, '4/4']);
});
