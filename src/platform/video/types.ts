import type { Ref } from 'react';

export interface VideoHandle {
  seekTo: (seconds: number) => void;
}

export interface VideoProgress {
  time: number;
  /** 0 until it is known. */
  duration: number;
}

export interface VideoSurfaceProps {
  ref?: Ref<VideoHandle>;
  src: string;
  isPlaying: boolean;
  onProgress: (progress: VideoProgress) => void;
  onEnd: () => void;
  onError: (error: unknown) => void;
}
