import { showcasePage } from './showcasePage';

export default showcasePage('ActShowcaseListView', '本季时装，一览无余');
