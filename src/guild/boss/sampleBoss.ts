import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { GuildModule } from '../GuildModule';
import { GuildBossRecord, GuildBossState } from './GuildBossMsg';

const names = ['云中客', '逍遥散人', '一个名字特别特别长的玩家', '听雨'];

/** For previews: two stages have fallen, and the third is under attack. */
export function sampleBoss(): undefined {
  const { boss } = GuildModule.Ins;
  const own = { roleId: RoleModule.Ins.info?.roleId ?? 1, name: '道友', level: 42, avatar: 'hero/head_1003' };
  const others = Array.from({ length: 9 }, (_, i) => ({
    roleId: 100_900 + i,
    name: names[i % names.length],
    level: 60 - 4 * i,
    avatar: `hero/head_${1001 + i}`,
  }));
  boss.setBossInfo(ProtoCodec.create(GuildBossState, { num: 1, boughtCount: 0, lastBossId: 2 }));
  boss.setBossRecord(
    ProtoCodec.create(GuildBossRecord, {
      bossId: 3,
      damages: [others[0], own, ...others.slice(1)].map((player, i) => ({ player, num: 1_234_567 >> i })),
      units: [1, 2, 3].map(pos => ({ pos, maxLife: 1_500_000, curLife: 400_000 * pos })),
    }),
  );
  return undefined;
}
