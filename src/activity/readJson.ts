export { listOf, readJson } from '../core/base/readJson';
