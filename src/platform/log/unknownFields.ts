import type { LogFields } from './LogRecords';
import { NO_TIME } from './logTime';

const APP_NAME = 'Vashmereh5';
export const APP_ALIAS = 'vmr_h5';

/** What every record says, until somebody knows it. */
export const unknownFields: LogFields = {
  appname: APP_NAME,
  rolename: 'nothing',
  roleid: 0,
  accid: 0,
  serverSid: 0,
  server: 'nothing',
  lv: 0,
  vip: 0,
  money: 0,
  diamond: 0,
  gold: 0,
  passInstance: '',
  channel: '',
  channelid: '',
  deviceid: '',
  pkname: '',
  installVersion: '',
  version: '',
  fightPower: 0,
  societyId: 0,
  societyName: '',
  passInstanceSid: 0,
  serverTimezone: 0,
  roleCreateTime: NO_TIME,
  appalias: APP_ALIAS,
  sdk: '',
  sdkuid: '',
  platform2: '',
  demo: '',
};
