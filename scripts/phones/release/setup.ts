import { prepare } from '../prepare';

export default () => prepare('release', 'ios');
