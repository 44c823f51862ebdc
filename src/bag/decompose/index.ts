import './DecomposeModule';
import './DecomposeProxy';
