import './CoordinateModule';
import './CoordinateProxy';
