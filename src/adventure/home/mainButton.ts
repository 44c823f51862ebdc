import { CountdownLabel } from '../../core/time/CountdownLabel';
import { Label } from '../../engine/components/Label';
import { comp, type Fields, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { column } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';

const WIDTH = 88;

const content = (...below: PrefabNode[]): PrefabNode =>
  node('content', { size: [WIDTH, 0] }, column(), sprite('icon', { size: [64, 64] }), ...below);

const caption = (fields: Fields<Label> = {}): PrefabNode =>
  outlined('label', '', { size: [WIDTH, 24], fontSize: 20, lineHeight: 24, ...fields });

/** A button of the main screen: its picture with the caption below, in as many lines as that takes. */
export const mainButton = (name: string): PrefabNode =>
  node(name, { size: [WIDTH, 100] }, comp(ColorBtn), content(caption({ overflow: 'resizeHeight' })));

/** With a countdown below the caption, which has one line only. */
export const timedButton = (name: string): PrefabNode =>
  node(
    name,
    { size: [WIDTH, 130] },
    comp(ColorBtn),
    comp(CountdownLabel, { timeNode: ref('time'), lb_time: ref('timeText', Label) }),
    content(
      node(
        'caption',
        { size: [WIDTH, 24] },
        node('captionPlate', { size: [WIDTH - 4, 26] }, plate('ui/common/shade')), // or the names read as one line
        caption(),
      ),
      node(
        'time',
        { size: [WIDTH, 30] },
        node('timePlate', { at: [0, 4], size: [WIDTH - 6, 22] }, plate('ui/common/shade')),
        outlined('timeText', '', { at: [0, 4], size: [WIDTH - 12, 22], fontSize: 16, color: '#8ff7b4' }),
      ),
    ),
  );
