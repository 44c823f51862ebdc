import { RegisterClass } from '../../core/base/RegisterClass';
import { tableByName } from '../../core/tables/defineTable';
import { FeatureId } from '../../data/FeatureId';
import { SoundName } from '../../data/SoundName';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import type { RewardEntityList } from '../../net/entity/RewardEntityList';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import type { RewardItem } from '../../ui/common/reward/RewardItem';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { RiskStageTable } from '../RiskStageTable';

interface StageRewardPreviewArgs {
  stageId: number;
  /** `FeatureId.AdvRace`: the stage is one of the contest's. */
  featureId?: number;
}

interface RewardStage {
  readonly rewards?: RewardEntityList;
  readonly previewStage: number;
}

const PER_ROW = 4;
const CELL = { width: 175, height: 225 };

/** What a stage of the adventure gives, and the one after it. */
@RegisterClass('StageRewardPreviewPopup')
export class StageRewardPreviewPopup extends PopupView<StageRewardPreviewArgs> {
  override popScale = false;
  private readonly light = this.c('light', SpinePlayer);
  private readonly next = this.g('next');
  private readonly captions = ['caption', 'nextCaption'].map(name => this.c(name, GameLabel));
  private readonly lists = ['rewards', 'nextRewards'].map(name => this.c(name, ScrollListView<RewardItem>));

  override onOpen(): void {
    this.light.playIntro();
    AudioMgr.Ins.playSound(SoundName.RewardPreview);
  }

  override refresh({ stageId, featureId } = this.args): void {
    const table = featureId === FeatureId.AdvRace ? tableByName('AdvSectionTable') : RiskStageTable;
    const rowOf = (stage: number) => table?.get(stage) as RewardStage | undefined;
    const nextStage = rowOf(stageId)?.previewStage ?? 0;
    this.next.active = nextStage > 0;
    [stageId, nextStage].forEach((stage, i) => {
      const entities = (rowOf(stage)?.rewards?.entites.toArray() ?? []) as ItemEntity[];
      const list = this.lists[i]!;
      const rows = entities.length > PER_ROW ? 2 : 1;
      this.captions[i]!.string = `通关第${stage}关可领取`;
      list.node.setSize(Math.min(entities.length, PER_ROW) * CELL.width, rows * CELL.height);
      list.items = entities.map(entity => ({ entity, rate: 0 }));
    });
  }
}

sampleArgs(StageRewardPreviewPopup, () => ({ stageId: 5 }));
