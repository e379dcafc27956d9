export { httpIdentity as identity } from './httpIdentity';
