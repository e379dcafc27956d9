import { announce } from './announce';
import { exportApp } from './expo';

const dist = process.env.DIST ?? 'dist';
announce(async () => {
  await exportApp(['web'], dist);
  return { dist };
});
