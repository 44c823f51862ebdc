import { beforeEach, expect, test, vi } from 'vitest';
import { filled } from '../../../../world/tables/filled';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { SkillTable } from '../../../data/tables/SkillTable';
import { Prefab } from '../../../engine/assets/Prefab';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import type { Node } from '../../../engine/Node';
import { openView, startUI, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { ViewEventType } from '../../view/ViewEventType';
import { GameSprite } from '../../widgets/GameSprite';
import { BuffTag, BuffTagColor } from './BuffTag';
import { type SkillIconData, SkillTipIcon } from './SkillTipIcon';
import { SkillTipPopup } from './SkillTipPopup';
import { buffTag, skillIcon } from './skillPrefabs';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

/** 11 is an active skill, 12 a passive one, 10 the usual attack. */
beforeEach(() => {
  filled(SkillTable);
});

function makeIcon(data: SkillIconData, y = 0): SkillTipIcon {
  const node = new Prefab(skillIcon('icon', { at: [0, y] }, { named: true })).build();
  startUI().getLayerNode(ViewLayerType.Window)!.addChild(node);
  const icon = node.getComponent(SkillTipIcon)!;
  icon.data = data;
  return icon;
}

const shownPictures = (node: Node) =>
  node
    .getComponentsInChildren(GameSprite)
    .filter(sprite => sprite.node.activeInHierarchy && sprite.source)
    .map(sprite => sprite.source.replace(/.*\/(skill_)?/, ''));
const nameOn = (icon: SkillTipIcon) => icon.nameLabel!.string;

test.each<[skill: string, data: SkillIconData, name: string, pictures: string[]]>([
  ['an active skill', { code: 11 }, '开山斩', ['sword_2', 'frame_action', 'mark_action']],
  ['a passive one', { code: 12, unlock: undefined }, '战意', ['buff_1', 'frame_passive', 'mark_passive']],
  ['a locked one', { code: 11, unlock: false }, '开山斩', ['sword_2', 'frame_locked', 'mark_action_locked']],
  ['one without marks', { code: 10, showSkillType: false }, '斩击', ['sword_1', 'frame_passive']],
  ['an unknown one', { code: 999999 }, '', []],
  ['none', {}, '', []],
])('an icon shows %s, and nothing of the one before', (_, data, name, pictures) => {
  const icon = makeIcon({ code: 11, unlock: false });
  icon.data = data;
  expect([nameOn(icon), shownPictures(icon.node)]).toEqual([name, pictures]);
  tap(icon.node);
  clock.advance(0.5);
  expect(UIMgr.Ins.isOpen(SkillTipPopup)).toBe(pictures.length > 0);
});

test('the note stands above the icon and stays on the screen', () => {
  const gapsAt = (y: number) => {
    UIMgr.Ins.close(SkillTipPopup);
    clock.advance(0.5);
    tap(makeIcon({ code: 12, unlock: false, unlockTips: '2阶解锁', decorateDescFunc: desc => `${desc}！` }, y).node);
    clock.advance(0.5);
    const { y: bottom, top } = UIMgr.Ins.getView(SkillTipPopup)!.g('panel').worldRect();
    return [bottom - (y + 640 + 55), 1280 - top].map(Math.round);
  };
  expect(gapsAt(-300)[0]).toBe(10);
  expect(gapsAt(500)[1]).toBe(100);
  const tip = UIMgr.Ins.getView(SkillTipPopup)!;
  const texts = ['skillName', 'skillType', 'desc', 'unlockTip'].map(name => tip.c(name, Label).string);
  expect(texts).toEqual(['战意', '被动', `${SkillTable.get(12)!.desc}！`, '2阶解锁']);
  UIMgr.Ins.emit(ViewEventType.Open, 'PopTipView');
  expect(UIMgr.Ins.isOpen(SkillTipPopup)).toBe(true);
  UIMgr.Ins.emit(ViewEventType.Open, 'BagView');
  expect(UIMgr.Ins.isOpen(SkillTipPopup)).toBe(false);
});

test('its button tells the skill, and is there only for somebody who listens', () => {
  const btnCb = vi.fn();
  const tip = openView(SkillTipPopup, { code: 11, showBtn: true });
  expect(tip.g('buttons').active).toBe(false);
  UIMgr.Ins.open(SkillTipPopup, ViewLayerType.Window, { code: 11, showBtn: true, btnCb });
  clock.advance(0.1);
  tap(tip.g('okBtn'));
  expect([btnCb.mock.calls, UIMgr.Ins.isOpen(SkillTipPopup)]).toEqual([[[11]], false]);
  expect(troublesOf('SkillTipPopup')).toEqual([]);
});

test('an effect stands on a plate of its colour; unknown colours change nothing', () => {
  const tag = new Prefab(buffTag('tag')).build().getComponent(BuffTag)!;
  tag.data = { name: '灼烧', quality: BuffTagColor.Red };
  tag.data = { name: '眩晕', quality: 9 as BuffTagColor };
  expect([tag.nameLabel.string, tag.buffBg.source, tag.outline.color.toHex()]).toEqual([
    '眩晕',
    expect.stringMatching(/buff_tag_red$/),
    expect.stringMatching(/^#?b64142/i),
  ]);
});
