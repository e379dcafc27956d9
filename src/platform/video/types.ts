import type { Ref } from 'react';

export type VideoHandle = {
  seekTo: (seconds: number) => void;
};

export type VideoProgress = {
  time: number;
  /** 0 until it is known. */
  duration: number;
};

export type VideoSurfaceProps = {
  ref?: Ref<VideoHandle>;
  src: string;
  isPlaying: boolean;
  onProgress: (progress: VideoProgress) => void;
  onEnd: () => void;
  onError: (error: unknown) => void;
};
