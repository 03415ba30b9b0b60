import type { Animation, FrameEvent } from "./Armature.ts";

/** Hears what happens in an animation. */
export interface PlaybackListener {
  onStart(animation: Animation): void;
  onFrameEvent(animation: Animation, event: FrameEvent): void;
  onComplete(animation: Animation): void;
}

/** The clock of one display: knows which animation plays and at what time, and reports its events. */
export class Playback {
  animation: Animation | null = null;
  /** Milliseconds from the beginning of the animation. */
  time = 0;
  /** Milliseconds since the animation was asked for. */
  played = 0;
  /** With a negative speed the animation runs backwards, and neither its events nor its end are reported. */
  speed = 1;
  playing = false;
  private roundsLeft = 0;
  private nextEvent = 0;
  private run = 0;

  constructor(private readonly listener: PlaybackListener) {}

  /** Plays from the beginning. `times` 0 plays without end, −1 as often as the data says. */
  play(animation: Animation, times: number): void {
    this.run++;
    this.animation = animation;
    this.time = 0;
    this.played = 0;
    this.nextEvent = 0;
    this.roundsLeft = times < 0 ? animation.times : times;
    this.playing = true;
    this.listener.onStart(animation);
  }

  stop(): void {
    this.run++;
    this.playing = false;
  }

  /** Shows an animation at one moment and stops there. */
  stopAt(animation: Animation, time: number): void {
    this.stop();
    this.animation = animation;
    this.time = Math.min(Math.max(time, 0), animation.duration);
    this.played = Infinity;
  }

  advance(elapsed: number): void {
    const { animation, run } = this;
    if (!this.playing || !animation) return;
    const step = elapsed * this.speed;
    this.played += Math.abs(step);
    this.time += step;
    if (this.time < 0) this.time += animation.duration;
    // A listener may start another animation, or the same one again. That one begins with the next frame.
    while (this.playing && run === this.run) {
      const event = animation.events[this.nextEvent];
      if (event && event.time <= this.time) {
        this.nextEvent++;
        this.listener.onFrameEvent(animation, event);
      } else if (this.time >= animation.duration) {
        this.endRound(animation);
      } else return;
    }
  }

  private endRound(animation: Animation): void {
    if (this.roundsLeft === 1) {
      this.time = animation.duration;
      this.playing = false;
      this.listener.onComplete(animation);
      return;
    }
    if (this.roundsLeft) this.roundsLeft--;
    // An animation without end skips the rounds that were missed in a long pause, and their events.
    this.time = this.roundsLeft ? this.time - animation.duration : this.time % animation.duration;
    this.nextEvent = 0;
  }
}
