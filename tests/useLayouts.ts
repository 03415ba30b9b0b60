import { findClass } from "#declarations/classes.ts";
import { frames } from "#engine/frames.ts";
import { Texture } from "#engine/pixi.ts";
import { Stage } from "#engine/Stage.ts";
import { packages } from "#kit/packages.ts";
import "#kit/kit.ts";
import { makePackage } from "#tools/resources/packages.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

/** For tests: a UI package without pictures, built from only the files of `assets/ui` that the test needs. */
export function useLayouts(name: string, ...files: readonly object[]): void {
  const exports = Object.fromEntries(files.map((file, index) => [String(index), { ...file }]));
  packages.add(makePackage(name, { exports, inputs: [] }).source, () => Texture.EMPTY);
}

/** For tests: the game's layers on a stage, so that windows can open. */
export function useStage(): Stage {
  const stage = new Stage();
  MyGame.inst.open(stage);
  MyGame.inst.takeOwnLayers();
  MyGame.inst.fit(640, 1136);
  FairyGUI.start();
  return stage;
}

/** For tests: closes all windows and waits until they are gone. */
export async function closeWindows(): Promise<void> {
  for (const { className } of FairyGUI.getOpenUIList()) FairyGUI.close(className);
  await passTime();
}

/** For tests: runs frames. Between them, promises have time to settle. */
export async function passTime(time = 400): Promise<void> {
  for (let left = time; left > 0; left -= 20) {
    await new Promise((resolve) => setTimeout(resolve, 0));
    frames.step(20);
  }
}

/** For tests: opens a window and returns it. */
export async function openWindow<View>(name: string, ...args: unknown[]): Promise<View> {
  if (!findClass(name)) throw new Error(`There is no window "${name}": import its module in the test`);
  FairyGUI.open([name, ...args]);
  await passTime();
  return FairyGUI.getOpenUI(name)[0] as unknown as View;
}

/** For tests: taps a control and waits for the effects. */
export async function tap(target: unknown): Promise<void> {
  FairyGUI.click(target as never);
  await passTime();
}
