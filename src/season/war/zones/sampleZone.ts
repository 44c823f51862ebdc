import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { QualifyingModule } from '../QualifyingModule';
import { QualifyingMsg } from '../QualifyingMsg';

const names = ['云中客', '逍遥散人', '一个名字特别特别长的玩家'];

/** For previews: the zone has players, and the player has given one of them a thumbs-up. */
export function sampleZone(area: number): void {
  const { zones } = QualifyingModule.Ins;
  const ranks = Array.from({ length: 20 }, (_, i) => ({
    rank: i + 1,
    key: 18 - Math.floor(i / 2),
    playerBaseInfo: {
      roleId: 7 + i,
      name: names[i % 3],
      level: 90 - i,
      avatar: `hero/head_${1001 + i}`,
      skinId: 1001 + (i % 4),
    },
  }));
  const { message } = QualifyingMsg.commands.getAreaRanks.in;
  zones.setAreaRanks(area, ProtoCodec.create(message, { ranks, thumbsUpCounts: { 7: 1234, 10: 5 } }));
  zones.setThumbsUpMap(ProtoCodec.create(message, { thumbsUpCounts: { 7: 1 } }).thumbsUpCounts);
}
