import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { SkillKind } from '../../../data/BattleEnum';
import { type SkillRow, SkillTable } from '../../../data/tables/SkillTable';
import { type NoteArgs, NotePopup } from '../../view/NotePopup';
import { sampleArgs } from '../../view/samples';
import { GameLabel } from '../../widgets/GameLabel';
import { ColorBtn } from '../button/ColorBtn';
import { type SkillIconData, SkillTipIcon } from './SkillTipIcon';

export interface SkillTipArgs extends SkillIconData, NoteArgs {
  /** The note has a button; a click on it tells the code. */
  showBtn?: boolean;
  btnCb?: (code: number) => void;
}

/** What a skill does, in a note beside its icon. */
@RegisterClass('SkillTipPopup')
export class SkillTipPopup<Args extends SkillTipArgs = SkillTipArgs> extends NotePopup<Args> {
  private readonly head = this.c('head', SkillTipIcon);
  private readonly skillName = this.c('skillName', GameLabel);
  private readonly skillType = this.c('skillType', GameLabel);
  protected readonly desc = this.c('desc', GameLabel);
  private readonly lock = this.g('lock');
  private readonly unlockTip = this.c('unlockTip', GameLabel);
  private readonly buttons = this.g('buttons');
  private readonly okBtn = this.c('okBtn', ColorBtn);

  override refresh(): void {
    const row = SkillTable.get(this.args.code ?? 0);
    if (row) this.draw(row, this.args);
    else this.close();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.okBtn, TouchEventType.Click, this.onButton);
  }

  protected draw({ name, desc, skillType }: SkillRow, args: Args): void {
    const { unlock = true, unlockTips = '', decorateDescFunc, showBtn, btnCb } = args;
    this.head.data = this.headData(args);
    this.skillName.string = name;
    this.skillType.string = skillType === SkillKind.Action ? '主动' : '被动';
    this.desc.string = decorateDescFunc ? decorateDescFunc(desc) : desc;
    this.lock.active = !unlock;
    this.unlockTip.string = unlockTips;
    this.buttons.active = Boolean(showBtn && btnCb);
    this.place();
  }

  protected headData({ code }: Args): SkillIconData {
    return { code, showSkillType: false };
  }

  private onButton(): void {
    const { btnCb, code = 0 } = this.args;
    this.close();
    btnCb?.(code);
  }
}

sampleArgs(SkillTipPopup, () => ({
  code: 4011,
  unlock: false,
  unlockTips: '灵将达到2阶后解锁',
  showBtn: true,
  btnCb: () => {},
  posInfo: { x: 200, y: 420, width: 110, height: 110 },
}));
