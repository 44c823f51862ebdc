import { treePage } from './treePage';

export default treePage('ActTreeBuildSkinView');
