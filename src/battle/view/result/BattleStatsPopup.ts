import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BattleResult } from '../../../data/BattleEnum';
import { Color } from '../../../engine/Color';
import type { BattleTeam } from '../../../net/records/BattleData';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { Side } from '../../../ui/clips/Side';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { BattleRecord } from '../../BattleRecord';
import { buildSideInfo } from '../../buildSideInfo';
import { BattleResPath } from '../BattleResPath';
import { sampleBattle } from '../sampleBattle';
import type { BattleStatsRow } from './BattleStatsRow';
import { type StatsRow, statsRows } from './statsRows';

interface Args {
  record: BattleRecord;
  /** A tap on a unit. */
  onRow?(record: BattleRecord, row: StatsRow): void;
}

const results = {
  won: { text: '胜利', color: '#fbdf9f', picture: 'fight_sign_won' },
  lost: { text: '失败', color: '#aadcf8', picture: 'fight_sign_lost' },
};

/** Who has done how much in a battle. The player's team stands on the left. */
@RegisterClass('BattleStatsPopup')
export class BattleStatsPopup extends PopupView<Args> {
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private readonly heads = [1, 2].map(i => this.c(`head${i}`, HeadIconComponent));
  private readonly pictures = [1, 2].map(i => this.c(`picture${i}`, GameSprite));
  private readonly names = [1, 2].map(i => this.c(`name${i}`, GameLabel));
  private readonly resultPictures = [1, 2].map(i => this.c(`resultPicture${i}`, GameSprite));
  private readonly resultLabels = [1, 2].map(i => this.c(`result${i}`, GameLabel));
  private readonly lists = [1, 2].map(i => this.c(`rows${i}`, ScrollListView<BattleStatsRow>));

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(MainStateMgr.Ins, MainStateEventType.StatsRowClicked, (_, [row]: [StatsRow]) => {
      this.args.onRow?.(this.args.record, row);
    });
  }

  override refresh({ record } = this.args): void {
    const { teams, battleResult, isViewerSecond } = record;
    const hasWon = (index: number) =>
      battleResult === BattleResult.Draw || (battleResult === BattleResult.Win) === (index === 0);
    const shown = isViewerSecond ? [1, 0] : [0, 1];
    shown.forEach((index, place) => {
      const team = teams[index];
      if (team) this.drawTeam(place, team, hasWon(index));
    });
  }

  private drawTeam(place: number, team: BattleTeam, hasWon: boolean): void {
    const { roleInfo } = team;
    const { name, avatar } = buildSideInfo(team, place ? Side.Right : Side.Left);
    const head = this.heads[place]!;
    head.node.active = roleInfo !== undefined;
    head.data = { roleId: roleInfo?.roleId, base: roleInfo, clickHandler() {} };
    this.pictures[place]!.node.active = !roleInfo;
    this.pictures[place]!.source = avatar;
    this.names[place]!.string = name;
    const { text, color, picture } = results[hasWon ? 'won' : 'lost'];
    this.resultPictures[place]!.source = BattleResPath.ui(picture);
    this.resultLabels[place]!.string = text;
    this.resultLabels[place]!.node.color = Color.fromHex(color);
    this.lists[place]!.items = statsRows(team, this.args.record);
  }
}

sampleArgs(BattleStatsPopup, () => ({ record: new BattleRecord(sampleBattle()) }));
