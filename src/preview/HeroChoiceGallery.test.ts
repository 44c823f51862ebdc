import { expect, test, vi } from 'vitest';
import { toast } from '../core/open/toast';
import { registerPrefabs } from '../engine/assets/prefabSource';
import { clock } from '../engine/headless/drivers';
import { tap } from '../engine/headless/touch';
import type { Node } from '../engine/Node';
import { sampleHeroes } from '../hero/sampleHeroes';
import { enterGame } from '../testing';
import { openView } from '../ui/view/testing';
import { HeroChoiceGallery } from './HeroChoiceGallery';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

test('heroes are chosen one by one up to a limit, or all spare ones of a race at once', () => {
  enterGame();
  sampleHeroes();
  const told = vi.spyOn(toast, 'show').mockReturnValue();
  const { panel } = openView(HeroChoiceGallery);
  const { bagList, chosenList, filterList, counter } = panel;
  const press = (node: Node | undefined) => {
    tap(node!);
    clock.advance(0.5);
  };
  const listed = () => bagList.items.map(({ hero }) => hero.uuid);
  const pick = (uuid: string) => press(bagList.getCellNode(listed().indexOf(uuid)));
  const state = () => [counter.string, chosenList.items.map(hero => hero!.uuid)];
  panel.maxChoose = 2;
  expect(listed()).toEqual(['10', '109', '110', '801', '206', '802', '301', '304', '409', '401']);
  expect(state()).toEqual(['1/10', ['206']]);

  pick('401');
  pick('109');
  pick('10');
  expect(told.mock.calls.flat()).toEqual(['该灵将已上阵', '一次最多选择2个灵将']);
  expect(state()).toEqual(['2/10', ['206', '109']]);
  press(chosenList.getCellNode(0));
  pick('109');
  expect(state()).toEqual(['0/10', []]);

  press(panel.filterBtn.node);
  press(filterList.childAt(2)); // earth
  expect(listed()).toEqual(['10']);
  press(panel.autoBtn.node);
  expect(state()).toEqual(['1/10', ['10']]);
  const onConfirm = vi.fn();
  panel.onConfirm = onConfirm;
  press(panel.okBtn.node);
  expect(onConfirm).toHaveBeenCalledWith(['10']);
});
