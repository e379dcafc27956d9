import { lazy } from 'react';

/** A video without controls that covers its parent. Neither the library nor the video loads before it is drawn. */
export const VideoSurface = lazy(() => import('./VideoSurface'));
