import { Asset } from './Asset';

export class JsonAsset extends Asset {
  constructor(public json: unknown) {
    super();
  }
}
