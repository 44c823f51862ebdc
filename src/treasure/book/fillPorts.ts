import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { GearSlotKind, heroGear } from '../../equip/heroGear';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { UIMgr } from '../../ui/view/UIMgr';
import { ownBook } from './CelestialBookEntity';
import { CelestialBookModule } from './CelestialBookModule';
import { CelestialBookModuleEventType } from './CelestialBookModuleEventType';
import { CelestialBookProxy } from './CelestialBookProxy';

const isOpen = () => FunctionOpenMgr.Ins.checkOpen(FeatureId.Vehicle, false).allow;
const wornBy = (heroUuid: string) => CelestialBookModule.Ins.getBookOfHero(heroUuid);

heroGear.set(GearSlotKind.Horse, {
  canWear: heroUuid => isOpen() && !wornBy(heroUuid) && CelestialBookModule.Ins.hasUnwornBook(),
  canImprove(heroUuid) {
    const book = wornBy(heroUuid);
    return book !== undefined && CelestialBookModule.Ins.bookDot(book);
  },
  changed: () => ({ sender: CelestialBookModule.Ins, type: CelestialBookModuleEventType.BooksChanged }),
  place: {
    name: '天书',
    feature: FeatureId.Vehicle,
    worn(heroUuid) {
      const book = wornBy(heroUuid);
      if (!book) return undefined;
      return EntityFactory.Ins.create({ kind: EntityType.CelestialBook, code: book.code, originData: ownBook(book) });
    },
    choose: heroUuid => void UIMgr.Ins.open('CelestialBookSelectView', ViewLayerType.Window, heroUuid),
    takeOff: heroUuid => CelestialBookProxy.Ins.wearBook({ code: 0, heroUuid }),
    showDetails(heroUuid) {
      const book = wornBy(heroUuid);
      if (!book) return;
      UIMgr.Ins.open('CelestialBookInfoPopup', ViewLayerType.Window, { ...ownBook(book), canChange: true });
    },
  },
});
