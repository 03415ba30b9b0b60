import type { EngineEvent } from "#engine/Emitter.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import { Button, buttons } from "#kit/Button.ts";
import { Loader } from "#kit/Loader.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { MyConfig } from "./MyConfig.ts";

const plainTap = "dianji_mp3";
/** Milliseconds between two sounds. */
const gap = 500;

/** Buttons sound when they are tapped, everything else when it is touched. */
export function soundTaps(): void {
  if (MyConfig.openClickSound) FairyGUI.clickSoundUrl = "resource/sound/dianji.mp3";
  let last = -gap;
  const play = (name: string) => {
    if (frames.now - last <= gap) return;
    last = frames.now;
    SoundMgr.inst.playSound(name);
  };
  buttons.on("tap", ({ data: button }: EngineEvent<Button>) => {
    const { sound } = button;
    play(sound && !sound.startsWith("ui://") && ResMgr.hasRes(sound) ? sound : plainTap);
  });
  const onTouch = ({ target }: EngineEvent) => {
    if (!soundsItself(target as DisplayObject)) play(plainTap);
  };
  MyGame.inst.stage!.on("touchBegin", onTouch, undefined, { capture: true, priority: 999_999 });
}

function soundsItself(target: DisplayObject | null): boolean {
  for (; target; target = target.parent)
    if (target instanceof Button || target instanceof Loader) return true;
  return false;
}
