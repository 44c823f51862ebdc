import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { HeroSpine } from '../../../hero/model/HeroSpine';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { TabPopup } from '../../../ui/common/tab/TabPopup';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { ActHeroChallengeListView } from './ActHeroChallengeListView';
import { FloorBattles } from './FloorBattles';
import { floorBoss } from './floorBoss';
import { floorLook } from './floorLooks';
import { climbOf, type FloorConfig, type FloorData, type TermFloorData } from './floors';
import { sampleFloors } from './sampleFloors';

/** Floor after floor the player fights its boss. What that brings comes with the battle. */
@RegisterClass('ActFloorChallengeView')
export class ActFloorChallengeView extends BaseActView<FloorConfig, FloorData & TermFloorData> {
  private readonly ground = this.c('ground', GameSprite);
  private readonly title = this.c('title', GameLabel);
  private readonly lb_time = this.c('lb_time', GameLabel);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly rankBtn = this.c('rankBtn', ColorBtn);
  private readonly listBtn = this.c('listBtn', ColorBtn);
  private readonly tower = this.g('tower');
  private readonly floor = this.c('floor', GameLabel);
  private readonly den = this.g('den');
  private readonly boss = this.c('boss', HeroSpine);
  private readonly bossName = this.c('bossName', GameLabel);
  private readonly cleared = this.g('cleared');
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly challengeBtn = this.c('challengeBtn', ColorBtn);

  protected override onShow(): void {
    super.onShow();
    this.listen(this.helpBtn, TouchEventType.Click, this.showHelp);
    this.listen(this.rankBtn, TouchEventType.Click, () =>
      UIMgr.Ins.open(TabPopup, ViewLayerType.Window, { boardKey: `Act${this.code}Reward` }),
    );
    this.listen(this.listBtn, TouchEventType.Click, () =>
      UIMgr.Ins.open(ActHeroChallengeListView, ViewLayerType.Window, { actId: this.code }),
    );
    this.listen(this.challengeBtn, TouchEventType.Click, this.challenge);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { title, ground } = floorLook(this.code);
    this.title.string = title;
    this.ground.source = ground;
    this.startCountdown(this.lb_time);
    this.showFloor();
  }

  private get climb() {
    return climbOf(this.info?.config, this.data);
  }

  private showFloor(): void {
    const { floors, next } = this.climb;
    const isCleared = next > floors.length;
    const shown = Math.min(next, floors.length);
    const floor = floors[shown - 1];
    this.tower.active = floor !== undefined;
    this.floor.string = floor ? `当前层数：${shown}/${floors.length}` : '';
    if (!floor) return;
    const [, , units, rewards] = floor;
    this.cleared.active = isCleared;
    this.challengeBtn.color = isCleared ? BtnColor.GRAY : BtnColor.YELLOW;
    this.challengeBtn.string = isCleared ? '挑战完毕' : '挑战';
    this.rewards.things = rewards;
    const boss = floorBoss(units);
    this.den.active = boss !== undefined;
    if (!boss) return;
    this.boss.code = boss.hero;
    this.bossName.string = `${floorLook(this.code).boss}.${boss.name}`;
  }

  private challenge(): void {
    const { floors, next } = this.climb;
    if (next > floors.length) toast.show('已通关');
    else FloorBattles.Ins.fight(this.code, this);
  }
}

sampleArgs(ActFloorChallengeView, () =>
  sampleAct(EATYE.Act27, sampleFloors[27], { floorsDone: 8 } satisfies FloorData),
);
