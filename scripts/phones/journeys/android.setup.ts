import { prepare } from '../prepare';

export default () => prepare('android');
