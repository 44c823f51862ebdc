import { draftsOf } from '../../../world/game/arena/draft';
import type { Player } from '../../../world/game/server/Player';
import { openActPage } from '../../activity/hall/testing';
import type { TeamPosItem } from '../../battle/formation/board/TeamPosItem';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { BattleType } from '../../data/BattleType';
import { EATYE } from '../../data/EATYE';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { HeroTable } from '../../hero/HeroTable';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { UIMgr } from '../../ui/view/UIMgr';
import type { AnyView } from '../../ui/view/ViewRegistry';
import type { AbattoirView } from './AbattoirView';

/** The arena's page in the hall of activities, as a player comes to it. */
export function enterArena(): AbattoirView {
  const page = openActPage<AbattoirView>(EATYE.Abattoir);
  clock.advance(1);
  return page;
}

export function leaveArena(): void {
  UIMgr.Ins.close('ActGroupView');
  clock.advance(1);
}

/** A window that is open now. */
export function shown(name: string): AnyView {
  if (!UIMgr.Ins.isOpen(name)) throw new Error(`${name} is not open`);
  return UIMgr.Ins.getView(name)!;
}

export function press(view: AnyView, button: string, seconds = 1): void {
  tap(view.g(button));
  clock.advance(seconds);
}

/** Taps heroes of the pick until the team is full. */
export function fillTeam(pick: AnyView): void {
  const list = pick.c('heroes', ScrollListView<TeamPosItem>);
  const kinds = list.items.map(({ hero }) => HeroTable.get(hero.code)!.heroKind);
  const firsts = kinds.flatMap((kind, i) => (kinds.indexOf(kind) === i ? i : []));
  for (const i of firsts.slice(0, 5)) tap(list.getCellComponent(i)!.node);
}

export function pickTeam(): void {
  const pick = shown('AbattoirPickPopup');
  fillTeam(pick);
  press(pick, 'confirmBtn');
}

/** Of whoever is to lose the next fight, only the weakest hero takes part. */
export function decide(player: Player, wins: boolean): void {
  const { deck, enemy } = draftsOf(player).run!;
  const loser = wins ? enemy! : deck;
  const [weakest] = [...loser.record.heroes].sort((a, b) => a.power - b.power);
  loser.arrange(new Map([[weakest!.uuid, 1]]));
}

/** The fight is shown to its end, and its result. */
export function watchFight(): void {
  BattleSceneMgr.Ins.endBattle(BattleModule.Ins.getScene(BattleType.Abattoir)!.current);
  clock.advance(1);
  UIMgr.Ins.close('BattleResultView');
  clock.advance(7);
}
