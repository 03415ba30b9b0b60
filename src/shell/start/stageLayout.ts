import { classNamed } from "#declarations/classes.ts";
import { native, runtime } from "#engine/device.ts";
import type { Stage } from "#engine/Stage.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

/** Lays out the game area on the stage, now and each time the stage changes its size. */
export function followStage(stage: Stage): void {
  stage.on("resize", () => onStageResize(stage));
  if (runtime() === "native") getStateBarHeight(stage);
  else onStageResize(stage);
}

function onStageResize(stage: Stage): void {
  const { designWidth, designHeight } = stage;
  const { innerWidth = designWidth, innerHeight = designHeight } = globalThis.window ?? {};
  const isWide = innerWidth / innerHeight > designWidth / designHeight;
  stage.scaleMode = isWide ? "showAll" : "fixedWidth";
  MyGame.inst.fit(stage.width, stage.height, insetOf());
}

/** The height that the device reserves at the top, as the phone app or the operator's bridge reports it. */
function insetOf(): number {
  if (runtime() === "native") return MyGame.inst.spHeight;
  const { safeArea, uiAdjust = {} } = classNamed("platform").getSystemInfo();
  MyGame.inst.uiAdjust = uiAdjust;
  return safeArea?.[1] ?? 0;
}

/** The phone app answers with the height of its status bar. */
function getStateBarHeight(stage: Stage): void {
  native.on("sendToJsStateBarHeight", (height) => {
    MyGame.inst.spHeight = Number(height) || 0;
    onStageResize(stage);
  });
  native.call("sendToJavaGetBarHeight", "kiruv");
}
