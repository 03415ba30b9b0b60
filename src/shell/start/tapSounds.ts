/*
 * Plays the sounds for taps and touches through one throttle, so a touch and a tap that come
 * within 500 ms of each other give a single sound. Touches that land inside a Button or Loader
 * make no sound here; a button speaks through its own tap instead, with its own sound if it names
 * one.
 */
import type { EngineEvent } from "#engine/Emitter.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Signal } from "#declarations/signals.ts";
import { frames } from "#engine/frames.ts";
import { Button, buttons } from "#kit/Button.ts";
import { Loader } from "#kit/Loader.ts";
import { signal } from "#shell/sound/signal.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { MyConfig } from "./MyConfig.ts";

const plainTap = "dianji";
/** Milliseconds between two sounds. */
const gap = 500;

/** Buttons sound when they are tapped, everything else when it is touched. */
export function soundTaps(): void {
  if (MyConfig.openClickSound) FairyGUI.clickSoundUrl = "resource/sound/dianji.mp3";
  // Starting at -500 lets the first sound through once the clock is above 0: at 1 the difference
  // is 501.
  let last = -gap;
  const play = (name: Signal) => {
    if (frames.now - last <= gap) return;
    last = frames.now;
    signal(name);
  };
  buttons.on("tap", ({ data: button }: EngineEvent<Button>) => play(button.sound || plainTap));
  const onTouch = ({ target }: EngineEvent) => {
    if (!soundsItself(target as DisplayObject)) play(plainTap);
  };
  MyGame.inst.stage!.on("touchBegin", onTouch, undefined, { capture: true, priority: 999_999 });
}

function soundsItself(target: DisplayObject | null): boolean {
  // The touched object may lie deep inside a button, so its parents are searched too.
  for (; target; target = target.parent)
    if (target instanceof Button || target instanceof Loader) return true;
  return false;
}
