import { prepare } from '../prepare';

export default () => prepare('ios');
