import { announce } from './announce';

announce(async () => ({ dist: process.env.DIST }));
