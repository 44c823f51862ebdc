import { beforeEach, expect, test, vi } from 'vitest';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { toast } from '../../core/open/toast';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { clock } from '../../engine/headless/drivers';
import { show } from '../../engine/headless/show';
import { tap } from '../../engine/headless/touch';
import { comp, node, ref } from '../../engine/prefab';
import { enterGame } from '../../testing';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { BagModule } from '../BagModule';
import { TalismanBoxCell } from './TalismanBoxCell';
import { TalismanCardCell } from './TalismanCardCell';
import { TalismanMilestoneTable } from './TalismanMilestoneTable';
import { TalismanModule } from './TalismanModule';
import { TalismanModuleEventType } from './TalismanModuleEventType';
import { TalismanTable } from './TalismanTable';

beforeEach(() => void enterGame());

test('a card opens its talismans and hands on what came out', () => {
  const say = vi.spyOn(toast, 'show').mockImplementation(() => {});
  const fields = { figure: ref('figure', SpinePlayer), openBtn: ref('openBtn', ColorBtn) };
  const labels = {
    nameLabel: ref('name', GameLabel),
    descLabel: ref('desc', GameLabel),
    countLabel: ref('count', GameLabel),
  };
  const card = show(
    node(
      'card',
      comp(TalismanCardCell, { ...fields, ...labels }),
      node('figure', comp(SpinePlayer)),
      ...['name', 'desc', 'count'].map(name => text(name)),
      button('openBtn', ''),
    ),
    TalismanCardCell,
  );
  const opened: number[] = [];
  const look = () => [card.countLabel.string, card.openBtn.string, card.openBtn.node.active];
  card.data = { cfg: TalismanTable.get(2)!, onOpened: ({ count }) => void opened.push(count) };
  expect([card.nameLabel.string, look()]).toEqual(['悟道符', ['x3', '开启3个', true]]);
  tap(card.openBtn.node);
  expect([opened, look(), say.mock.calls]).toEqual([[3], ['x0', '没有符咒', false], []]);
  expect([card.figure.action, card.figure.timeScale]).toEqual(['bao1', 1.5]);
  clock.advance(16);
  expect([card.figure.action, card.figure.timeScale, BagModule.Ins.itemCount(34200002)]).toEqual(['daiji', 1, 0]);
});

test.each([
  [49, false],
  [50, true],
])('with %i points a box of 50 is ready: %s', (points, isReady) => {
  RoleCounterStore.Ins.setCounter(CurrencyType.TalismanPoint, points);
  const box = show(
    node(
      'box',
      comp(TalismanBoxCell, {
        picture: ref('picture', GameSprite),
        countLabel: ref('count', GameLabel),
        ready: ref('ready'),
        chosen: ref('chosen'),
      }),
      sprite('picture', {}),
      text('count'),
      node('ready'),
      node('chosen'),
    ),
    TalismanBoxCell,
  );
  const heard = vi.fn();
  TalismanModule.Ins.on(TalismanModuleEventType.BoxClicked, (_, [index]: [number]) => heard(index), box);
  box.data = { cfg: TalismanMilestoneTable.get(1)!, index: 3, selected: false };
  box.onTouch();
  expect([box.countLabel.string, box.ready.active, box.chosen.active]).toEqual([`x${points}`, isReady, false]);
  expect(heard).toHaveBeenCalledWith(3);
});
