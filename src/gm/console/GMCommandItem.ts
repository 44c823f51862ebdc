// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the console fills them in
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { GMCommandParasm } from './GMCommandParasm';

/** A row of the console. Prefabs hold them, and the device those that testers have collected. */
@RegisterClass('GMCommandItem')
export class GMCommandItem {
  @field name = '标题';
  /** Of `GMCommand`, or else known to the server. */
  @field cmd = 'addItem';
  @field commandParasm: GMCommandParasm[] = [];
  /** JSON for the server. `${0}` stands for the text in the first box. */
  @field expression = '{"code": ${0}, "num": ${1}}';
  /** Of the page that shows it now. */
  pageName = '';
}
