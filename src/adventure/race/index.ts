import './AdvModule';
import './AdvProxy';
