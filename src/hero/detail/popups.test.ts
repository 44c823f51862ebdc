import { beforeEach, expect, test, vi } from 'vitest';
import { Dictionary } from '../../core/collections/Dictionary';
import { Label } from '../../engine/components/Label';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { enterGame } from '../../testing';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { openView } from '../../ui/view/testing';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { heroRecord } from '../testing';
import { HeroPotentialLimitView } from './HeroPotentialLimitView';
import { HeroResetPopup } from './HeroResetPopup';

beforeEach(() => void enterGame());

test('who leaves the team keeps its level or gives back what that has cost, unless an exchange holds it', () => {
  const { uuid } = HeroModule.Ins.heroOfKind(401)!;
  const left: unknown[] = [];
  for (const event of [HeroModuleEventType.TakeOffHero, HeroModuleEventType.RemoveHero]) {
    HeroModule.Ins.on(event, (_, [who]: [string]) => void left.push([event, who]), left);
  }
  const choose = (button: string) => {
    const popup = openView(HeroResetPopup, { heroUuid: uuid });
    tap(popup.g(button));
    clock.advance(1);
    return popup.isOpen;
  };
  const popup = openView(HeroResetPopup, { heroUuid: uuid });
  const returned = popup.c('returned', ScrollListView<ItemIcon>).items.map(thing => [thing?.kind, thing?.code]);
  expect([returned, popup.g('nothing').active]).toEqual([[[1, 2]], false]);
  expect([choose('keepBtn'), choose('resetBtn')]).toEqual([false, false]);
  vi.spyOn(HeroModule.Ins, 'checkActivityHold').mockReturnValue(true);
  expect(choose('resetBtn')).toBe(false);
  expect(left).toEqual([
    [HeroModuleEventType.TakeOffHero, uuid],
    [HeroModuleEventType.RemoveHero, uuid],
  ]);
});

test('a potential is shown with what is trained of each cap, and what its level gives', () => {
  const potentialAttrs = new Dictionary<number, number>().add(1, 4800);
  const shown = (potentialLevel: number) => {
    const hero = heroRecord('it', { code: 41400401, potentialLevel, potentialAttrs });
    const labels = openView(HeroPotentialLimitView, hero).root!.getComponentsInChildren(Label);
    return labels.filter(({ node }) => node.activeInHierarchy).map(({ string }) => string);
  };
  expect(shown(0).slice(1, 8).join(' ')).toBe('潜能等级：1 攻击上限： +4800 (上限6000) 生命上限： +0 (上限60000)');
  expect(shown(2).slice(-6).join(' ')).toBe('攻击： +3%  生命： +3% ');
});
