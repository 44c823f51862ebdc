import { ActModule } from '../../activity/ActModule';
import { isCardActive } from '../../activity/duties/adFree';
import { readJson } from '../../core/base/readJson';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { toast } from '../../core/open/toast';
import { CommonTipsDialog, TipsAnswer, type TipsDialogArgs } from '../../ui/common/dialog/CommonTipsDialog';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { DemonCaveModule } from './DemonCaveModule';

const DARK = '#432c1b';
const RED = '#b7320e';

/** The card that brings more attempts each day: its activity, its name and how many. */
const card = () =>
  readJson<[actId: number, name: string, times: number]>(ConfigUtil.getConfig<string>('caveBuyCard'), 'The card') ?? [
    0,
    '',
    0,
  ];

export function isCardOffered(): boolean {
  const [actId] = card();
  return ActModule.Ins.getInfo(actId) !== undefined && ActModule.Ins.getData(actId) !== undefined;
}

/** Tells the player how to get more attempts. */
export function offerMoreTimes(): void {
  const [actId, name, times] = card();
  const isUsedUp = DemonCaveModule.Ins.cTimes <= 0;
  if (!isCardOffered()) toast.show('今日挑战次数已用完');
  else if (isCardActive(actId))
    toast.show(isUsedUp ? '今日挑战次数已用完，请明日再来' : `${name}生效中，每日已额外获得${times}次`);
  else {
    const words = (text: string | number, color: string) => ({ text: String(text), style: { size: 30, color } });
    MainStateMgr.Ins.confirm<TipsDialogArgs>({
      message: [
        words('购买', DARK),
        words(name, RED),
        words('，\n可额外获得', DARK),
        words(times, RED),
        words('次挑战次数!', DARK),
      ],
      noCancelBtn: true,
      btnPresets: { confirm: CommonTipsDialog.GOTO },
      clickCB: ({ kind }) => {
        if (kind === TipsAnswer.Confirm) ActModule.Ins.openAct(actId);
      },
    });
  }
}
