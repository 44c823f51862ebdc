import { showcasePage } from './showcasePage';

export default showcasePage('ActShowcaseListView');
