import { BagModule } from '../../bag/BagModule';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Title } from '../../net/records/Summoner';
import { sampleSummoner } from '../summoner/sampleSummoner';
import { TitleModule } from './TitleModule';

/** For the preview: some titles, one of them only for a while, and the means for another. */
export function sampleTitles(): undefined {
  sampleSummoner();
  BagModule.Ins.setAll([{ code: 30000190, num: 5 }]);
  const titles = [
    { code: 170000004 },
    { code: 170000007, expireTime: TimeMgr.Ins.serverTime() + 200_000 },
    { code: 170000009, pos: 1 },
  ];
  TitleModule.Ins.setTitles(titles.map(title => ProtoCodec.create(Title, { uuid: `${title.code}`, ...title })));
}
