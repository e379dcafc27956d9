import { exportApp } from './expo';

exportApp(['web'], process.env.DIST ?? 'dist').catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
