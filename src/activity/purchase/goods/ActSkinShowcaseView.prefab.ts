import { showcasePage } from './showcasePage';

export default showcasePage('ActSkinShowcaseView');
