import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { GuildBossRankItem } from './GuildBossRankItem';
import { GuildBossStageItem } from './GuildBossStageItem';

/** A `GuildBossRankItem`. */
export const damageRow = (): PrefabNode =>
  node(
    'rank',
    { size: [624, 84] },
    plate('ui/common/row'),
    comp(GuildBossRankItem, {
      medal: ref('rank_img', GameSprite),
      place: ref('rank_lb', GameLabel),
      head: ref('playerHeadNode', HeadIconComponent),
      nameTxt: ref('name_lb', GameLabel),
      damage: ref('damage_lb', GameLabel),
    }),
    sprite('rank_img', { at: [-268, 0], size: [56, 56] }),
    outlined('rank_lb', '', { at: [-268, 0], size: [48, 32], fontSize: 24 }),
    headIcon('playerHeadNode', { at: [-190, 0], scale: 0.66 }),
    text('name_lb', '', { at: [-138, 0], size: [230, 34], fontSize: 24, ...left }),
    text('damage_lb', '', {
      at: [290, 0],
      size: [180, 36],
      ...right,
      fontSize: 26,
      color: GOLD,
    }),
  );

/** A `GuildBossStageItem`. */
export const stageCard = (): PrefabNode =>
  node(
    'stage',
    { size: [200, 300] },
    comp(GuildBossStageItem, {
      plate: ref('root_bg_img', GameSprite),
      level: ref('level_lb', GameLabel),
      bossName: ref('boss_name_lb', GameLabel),
      model: ref('model', HeroSpine),
      fallenMark: ref('death_img'),
      rankBtn: ref('rank_btn', ColorBtn),
    }),
    node('root_bg_img', { size: [200, 300] }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
    heroModel('model', { at: [0, -66], scale: 0.85 }),
    node('death_img', { at: [0, 10], scale: 0.8 }, picture('ui/common/boss_killed')),
    node('level', { at: [-72, 122], size: [44, 44] }, picture('ui/common/socket_white')),
    outlined('level_lb', '', { at: [-72, 122], size: [40, 30], fontSize: 24, color: GOLD }),
    outlined('boss_name_lb', '', { at: [0, -86], size: [184, 30], fontSize: 22 }),
    button('rank_btn', '伤害排行', { at: [0, -122], size: [150, 46], fontSize: 20, color: 'blue' }),
  );
