import './ShopModule';
import './ShopProxy';
