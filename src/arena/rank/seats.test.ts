import { beforeEach, expect, test, vi } from 'vitest';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { JumpMgr } from '../../core/open/JumpMgr';
import { RankType } from '../../data/RankType';
import { Prefab } from '../../engine/assets/Prefab';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { Node } from '../../engine/Node';
import type { PrefabNode } from '../../engine/prefab';
import { RoleModule } from '../../player/RoleModule';
import { enterGame } from '../../testing';
import { startUI } from '../../ui/view/testing';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RankModule } from './RankModule';
import { RankTopItem } from './RankTopItem';
import { RankTypeSwitchPanel } from './RankTypeSwitchPanel';
import { podiumPlace, rankSwitch } from './seatPrefabs';

beforeEach(() => void enterGame());

function show(part: PrefabNode): Node {
  const node = new Prefab(part).build();
  startUI().getLayerNode(ViewLayerType.Window)!.addChild(node);
  return node;
}

const textsIn = (node: Node) =>
  node
    .getComponentsInChildren(GameLabel)
    .filter(label => label.node.activeInHierarchy && label.string)
    .map(label => label.string);

test('the player switches to another ranking that was loaded before; of one that was not, all seats are free', () => {
  RankModule.Ins.requestRank(RankType.PowerRank);
  const { ranks, selfEntry } = RankModule.Ins.getRank(RankType.PowerRank)!;
  const panel = show(rankSwitch('switch')).getComponent(RankTypeSwitchPanel)!;
  const look = () => {
    clock.advance(0.5);
    const [first, third] = ['seat1', 'seat3'].map(name => textsIn(panel.node.getChild(name)!));
    const others = panel.node.getChild('seats')!.getComponentsInChildren(GameLabel);
    return [
      first,
      third!.at(-1),
      others.find(({ node }) => node.name === 'seatPlace')?.string,
      textsIn(panel.node).slice(-4),
    ];
  };
  panel.data = { rankType: RankType.LevelRank };
  expect(look()).toEqual([
    ['暂无排名', '虚席以待', '等级:0'],
    '等级:0',
    undefined,
    ['我的排名', '未上榜', '等级', '0'],
  ]);
  tap(panel.options.childAt(1)!);
  const [best, , third] = ranks;
  expect(look()).toEqual([
    [String(best!.playerBaseInfo!.level), best!.playerBaseInfo!.name, `战力:${best!.key}`],
    `战力:${third!.key}`,
    '4',
    ['我的排名', String(selfEntry!.rank), '战力', String(selfEntry!.key)],
  ]);
});

test('who stands on the podium shows their card, the player their own', () => {
  const jumps = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(undefined as never);
  RankModule.Ins.requestRank(RankType.PowerRank);
  const [entry] = RankModule.Ins.getRank(RankType.PowerRank)!.ranks;
  const place = show(podiumPlace('first')).getComponent(RankTopItem)!;
  place.data = {};
  const free = textsIn(place.node);
  tap(place.node);
  place.data = { entry, keyPrefix: '第', formatKeyFunc: value => `${value}层`, keySuffix: '！' };
  tap(place.node);
  const { roleId, name } = entry!.playerBaseInfo!;
  expect([free, textsIn(place.node), jumps.mock.calls]).toEqual([
    ['虚位以待'],
    [name, `第${entry!.key}层！`],
    [['PlayerInfoPopup', { roleId, arrestBlocked: false }]],
  ]);
  place.data = {
    entry: { ...entry!, playerBaseInfo: { ...entry!.playerBaseInfo!, roleId: RoleModule.Ins.info!.roleId } },
  };
  tap(place.node);
  clock.advance(1);
  expect(startUI().isOpen('RoleDetailView')).toBe(true);
});
