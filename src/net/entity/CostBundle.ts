import { RegisterClass } from '../../core/base/RegisterClass';
import type { CostEntityList } from './CostEntityList';
import { EntityFactory } from './EntityFactory';
import { EntityParserList } from './EntityParserList';

@RegisterClass('CostBundle')
export class CostBundle extends EntityParserList {
  get entityList(): CostEntityList | undefined {
    return EntityFactory.Ins.createCostList(this.values);
  }

  applyCost(): void {
    this.applyEach(parser => parser.applyCost());
  }
}
