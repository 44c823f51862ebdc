import { InputBlocker } from '../engine/components/InputBlocker';
import { comp, node, type PrefabNode } from '../engine/prefab';
import { heroModel } from '../hero/model/heroModelPrefab';
import { button, iconButton, sideButton } from '../ui/prefabs/buttons';
import { GOLD } from '../ui/prefabs/colors';
import { titleBar } from '../ui/prefabs/frames';
import { picture, plate } from '../ui/prefabs/pictures';
import { outlined } from '../ui/prefabs/texts';

/** A red packet with its giver on it, what it may hold ("rewardBtn"), and how many there are ("left"). */
export const redPacketFrame = (name: string, title: string, wish: string): PrefabNode =>
  node(
    name,
    { size: [520, 800] },
    plate('ui/common/btn_red'),
    comp(InputBlocker),
    titleBar(title, { at: [0, 396] }),
    node('shine', { at: [0, 140], scale: 2.6 }, picture('ui/common/flare_5')),
    node('shadow', { at: [0, -40], scale: 1.6 }, picture('ui/common/shadow')),
    heroModel('figure', { at: [0, -40], scale: 1.3 }),
    outlined('sender', '', { at: [0, -84], size: [440, 40], fontSize: 30, color: GOLD }),
    outlined('wish', wish, { at: [0, -150], fontSize: 28 }),
    button('openBtn', '开 启', { at: [0, -240], size: [200, 92], fontSize: 44 }),
    outlined('left', '', { at: [0, -330], fontSize: 24 }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [-210, 330] }),
    sideButton('reward', '红包详情', 'ui/main/btn_gift', { at: [194, 256] }),
    iconButton('closeBtn', 'ui/common/btn_close', { at: [236, 376] }),
  );
