import { BaseComponent } from '../../../../core/base/BaseComponent';
import { RegisterClass } from '../../../../core/base/RegisterClass';

/** A list cell that always looks alike and only remembers what it stands for. */
@RegisterClass('DataHolderComponent')
export class DataHolderComponent extends BaseComponent {
  data?: unknown;
}
