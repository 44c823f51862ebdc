import { beforeEach, expect, test } from 'vitest';
import { Prefab } from '../../../engine/assets/Prefab';
import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { Texture } from '../../../engine/assets/Texture';
import type { Component } from '../../../engine/Component';
import { Layout } from '../../../engine/components/Layout';
import { ScrollView } from '../../../engine/components/ScrollView';
import { Sprite } from '../../../engine/components/Sprite';
import { engine } from '../../../engine/Engine';
import { clock, files } from '../../../engine/headless/drivers';
import { instantiate } from '../../../engine/instantiate';
import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import type { AnyClass } from '../../../engine/registry';
import { BaseItem } from '../../list/BaseItem';
import { LayoutListView } from '../../list/LayoutListView';
import { layoutList } from '../../prefabs/lists';
import { text } from '../../prefabs/texts';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { SegmentProgressBar } from '../../widgets/SegmentProgressBar';
import { LabelLayout } from './LabelLayout';
import { ProgressTrack } from './ProgressTrack';
import { ShaderCoefComponent } from './ShaderCoefComponent';
import { SnowfieldLevelBadge } from './SnowfieldLevelBadge';
import { SnowmanLevelIcon } from './SnowmanLevelIcon';

beforeEach(() => {
  files.standIns = true;
});

function show<C extends Component>(prefab: PrefabNode, type: AnyClass<C>): C {
  const root = instantiate(new Prefab(prefab));
  engine.root.addChild(root);
  engine.step();
  return root.getComponent(type)!;
}

test('a track is as long as its rewards need, and scrolls to a value', () => {
  const layout = { type: 'horizontal', spacingX: 120, paddingLeft: 40, paddingRight: 30 } as const;
  const track = show(
    node(
      'track',
      { size: [300, 100] },
      comp(ScrollView, { content: ref('content'), vertical: false }),
      comp(ProgressTrack, {
        scroll: ref('track', ScrollView),
        bar: ref('bar', SegmentProgressBar),
        list: ref('list', LayoutListView),
      }),
      node(
        'view',
        { size: [300, 100] },
        node(
          'content',
          { size: [300, 100], anchor: [0, 0.5] },
          node('bar', comp(SegmentProgressBar)),
          layoutList('list', {}, layout, node('box', comp(BaseItem))),
        ),
      ),
    ),
    ProgressTrack,
  );
  track.setNodes([{}, {}, {}, {}, {}]);
  track.setTargets([10, 20, 30, 40, 100]);
  track.setProgress(20);
  expect([track.bar.node.width, track.bar.startRatio, track.scroll.content!.width]).toEqual([520, 40 / 520, 600]);
  expect([track.bar.maxValue, track.bar.curValue]).toEqual([100, 20]);
  track.scrollToValue(20, -60);
  expect(track.scroll.offset().x).toBeCloseTo(60 - 520 * track.bar.getRate(20));
});

test('a picture grows brighter and darker between its limits', () => {
  const frame = new SpriteFrame(Texture.fromPixels(new Uint8Array(4), 1, 1));
  const pulse = show(node('picture', comp(Sprite), comp(ShaderCoefComponent, { minCoef: -3 })), ShaderCoefComponent);
  const sprite = pulse.getComponent(Sprite)!;
  expect(pulse.minCoef).toBe(-1);
  pulse.minCoef = -0.5;
  sprite.frame = frame;
  const coefs = [0.2, 0.3, 0.4, 0.6, 0.2].map(seconds => {
    clock.advance(seconds);
    return Math.round(Number(sprite.getMaterial().values['coef']) * 10) / 10;
  });
  expect(coefs).toEqual([0.2, 0.5, 0.1, -0.5, -0.3]);
});

test('a text in pictures', () => {
  const layout = show(node('text', comp(Layout), comp(LabelLayout, { Label: '123', Spacing: 4 })), LabelLayout);
  const frames = ['1', '2', '3'].map(() => new SpriteFrame(Texture.fromPixels(new Uint8Array(4), 1, 1)));
  const written = () =>
    layout.node.children
      .filter(child => child.active)
      .map(child => frames.indexOf(child.getComponent(Sprite)!.frame!) + 1);
  expect(written()).toEqual([]);
  const digits = frames.map((frame, i) => node(`${i + 1}`, comp(Sprite, { frame: frame as never })));
  layout.Prefab = new Prefab(node('digits', ...digits));
  expect(written()).toEqual([1, 2, 3]);
  layout.Label = '31x';
  expect(written()).toEqual([3, 1, 0]);
  layout.Label = '2';
  expect([written(), layout.getComponent(Layout)!.spacingX]).toEqual([[2], 4]);
});

test.each([
  [0, '', -51.5, false],
  [3, 'activity/ext/snowman/3.png', -51.5, true],
  [11, 'activity/ext/snowman/11.png', -46.5, true],
  [12, 'activity/ext/snowman/12.png', -36.5, true],
  [16, 'activity/ext/snowman/16.png', -51.5, true],
])('the snowman of level %d', (level, source, y, keepsLabel) => {
  const fields = { icon: ref('icon', GameSprite), floatLabel: ref('label', GameLabel) };
  const icon = show(
    node('snowman', comp(SnowmanLevelIcon, fields), node('icon', comp(GameSprite)), text('label')),
    SnowmanLevelIcon,
  );
  icon.setData({ level });
  expect([icon.icon.source, icon.icon.node.y, icon.floatLabel!.node.active]).toEqual([source, y, keepsLabel]);
  icon.upgrade();
  expect([icon.icon.source, icon.data.level]).toEqual([expect.stringContaining(`/${level + 1}.png`), level]);
  icon.refresh();
  expect(icon.icon.source).toBe(source);
});

test('a snow field tells its level from the first one on', () => {
  const fields = { icon: ref('icon', GameSprite), lb_bg: ref('bg', GameSprite), levelLabel: ref('label', GameLabel) };
  const parts = [node('icon', comp(GameSprite)), node('bg', comp(GameSprite)), text('label')];
  const badge = show(node('field', comp(SnowfieldLevelBadge, fields), ...parts), SnowfieldLevelBadge);
  const shown = [0, 5].map(level => {
    badge.setData({ level });
    return [badge.lb_bg.node.active, badge.levelLabel.string];
  });
  expect(shown).toEqual([
    [false, ''],
    [true, 'Lv.5'],
  ]);
});
