import { showcasePage } from './showcasePage';

export default showcasePage('ActSkinShowcaseView', '限定时装，附带专属技能');
