import { RegisterClass } from '../core/base/RegisterClass';

/** What a tester has typed. */
@RegisterClass('GmSavedState')
export class GmSavedState {
  /** The units of the test battle, by code: "41040010,41040011". */
  s1 = '';
  s2 = '';
  /** The players of the other test battle. */
  s3 = '';
  s4 = '';
  /** Of the console: see `GmModule.getParam`. */
  paramsJson = '{}';
}
