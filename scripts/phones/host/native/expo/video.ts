import { SharedObject } from './objects';

class VideoPlayer extends SharedObject {
  playing = false;
  muted = false;
  loop = false;
  currentTime = 0;
  duration = 10;
  status = 'readyToPlay';

  constructor(public source: unknown) {
    super();
  }
  private set(isPlaying: boolean) {
    this.playing = isPlaying;
    this.emit('playingChange', { isPlaying });
  }
  play() {
    this.set(true);
  }
  pause() {
    this.set(false);
  }
  replace() {}
  async replaceAsync() {}
  seekBy() {}
  replay() {}
}

export const ExpoVideo = { VideoPlayer, isPictureInPictureSupported: () => false };
