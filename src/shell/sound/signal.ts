import { type Signal, signals } from "#declarations/signals.ts";
import { frames } from "#engine/frames.ts";
import { SoundMgr } from "./SoundMgr.ts";

/** For this many milliseconds after a signal, only a rarer one is played. */
const rest = 300;

const rank = (name: Signal | undefined) => (name ? signals.indexOf(name) : -1);

/** The rarest signal of the present frame. */
let next: Signal | undefined;
let last: Signal | undefined;
let lastTime = 0;

/** Plays the sound for something that has happened. If one tap causes several signals, only the rarest is played. */
export function signal(name: Signal): void {
  if (!next) frames.endOfFrame(play);
  if (rank(name) > rank(next)) next = name;
}

function play(): void {
  const name = next!;
  next = undefined;
  if (frames.now - lastTime < rest && rank(name) <= rank(last)) return;
  last = name;
  lastTime = frames.now;
  SoundMgr.inst.playSound(`${name}_mp3`);
}
