import { FightService } from "#battle/fights/FightService.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { GuildWarData, strongholdOf } from "./GuildWarData.ts";
import type { Hold } from "./records.ts";

/** Attacks on holds, from the map or from the window of a hold. */

/** The arguments for a fight. Monsters are given as their group, players as their lineup at the hold. */
export interface Attack {
  targetId: number;
  playerId: number;
  monster: Parameters<FightService["guildWarBattle"]>[0]["monster"];
  isRole: boolean;
}

/** The questions of the dialog. The values are the numbers of its pages. */
export enum Question {
  giveUp,
  withdraw,
}

export const secondsHeld = ({ createTime }: Hold): number => MyData.serverTime - createTime;

/** The seconds until the player can attack again after taking a hold. */
export function coolDownLeft(): number {
  const { myTarget } = GuildWarData;
  return myTarget ? Math.max(0, CommonConfig.getData(5602) - secondsHeld(myTarget)) : 0;
}

export const protectionLeft = (hold: Hold): number =>
  Math.max(0, (strongholdOf(hold.id)?.safePeriod ?? 0) - secondsHeld(hold));

/** Whether the player can't attack yet. A message then shows how long to wait. */
export function isCoolingDown(): boolean {
  const left = coolDownLeft();
  const time = left > 60 ? DateUtils.dateFormat(lang(4135), left) : left;
  if (left > 0) TipsViewSystem.show(lang(4134, time));
  return left > 0;
}

export function begin({ targetId: id, ...attack }: Attack): void {
  FightService.instance.guildWarBattle({ id, ...attack });
}

/** Attacks a hold. If the player already has one, a dialog first asks whether to give it up. */
export function attack(target: Attack): void {
  if (GuildWarData.myTarget) openScreen(WindowType.GuildWarBackTips, { type: Question.giveUp, ...target });
  else begin(target);
}
