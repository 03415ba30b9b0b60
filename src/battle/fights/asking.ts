import type { FightTypeEnum } from "#declarations/battle.ts";
import { PreloadSystem } from "#bridge/loading/PreloadSystem.ts";
import { frames } from "#engine/frames.ts";
import { MyClient } from "#net/MyClient.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

/** After this many milliseconds the player can go on, even if there is neither a fight nor a refusal. */
const longest = 5000;

/** The types of the fights whose requests are still unanswered. */
export const underway = new Set<FightTypeEnum>();
/** The request for which the game is held, and when it was made. */
let latest: { type: FightTypeEnum; at: number } | undefined;
/** Ends the closing of each lineup that is still visible. */
const leaving: (() => void)[] = [];

/**
 * Requests a fight from the server, unless the last request for this type is still unanswered: a second tap would use
 * up another attempt.
 *
 * Until the fight is on the screen, or refused, no tap counts. The lineup is closed by then, and a quick finger would
 * hit the screen below it. A fight in the background does not interrupt what the player is doing.
 */
export function askOnce(type: FightTypeEnum, ask: () => void, inBackground = false): void {
  if (!inBackground) {
    latest = { type, at: frames.now };
    hold(true);
  }
  if (underway.has(type)) return;
  underway.add(type);
  MyClient.inst.untilAnswered(ask, () => underway.delete(type));
}

function hold(isOn: boolean): void {
  MyGame.inst.touchable = !isOn;
  PreloadSystem.inst.showSmallLoading(isOn, MyData.loadingDelay);
  frames.untick(look);
  if (isOn) frames.tick(look);
}

function look(): void {
  const isLoading = FairyGUI.getLoadingUIList().some(({ option }) => !option.isTips);
  const isUnderWay = underway.has(latest!.type) || isLoading;
  if (isUnderWay && frames.now - latest!.at < longest) return;
  latest = undefined;
  hold(false);
  for (const leave of leaving.splice(0)) leave();
}

/** The closing effect of a lineup: it stays visible until its fight covers it. */
export function stayUntilFight(_view: unknown, done: () => void): void {
  // The lineup closes first and asks for the fight then.
  queueMicrotask(() => (latest ? leaving.push(done) : done()));
}
