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

/** How the player attacks a hold: from the map, or from the dialog of the hold. */

/** What a fight for a hold begins with. Monsters come as their group, players as the side that they have left there. */
export interface Attack {
  targetId: number;
  playerId: number;
  monster: Parameters<FightService["guildWarBattle"]>[0]["monster"];
  isRole: boolean;
}

/** Questions that a dialog asks, by the number of its page. */
export enum Question {
  giveUp,
  withdraw,
}

export const secondsHeld = ({ createTime }: Hold): number => MyData.serverTime - createTime;

/** After a capture the player's heroes catch their breath. */
export function coolDownLeft(): number {
  const { myTarget } = GuildWarData;
  return myTarget ? Math.max(0, CommonConfig.getData(5602) - secondsHeld(myTarget)) : 0;
}

export const protectionLeft = (hold: Hold): number =>
  Math.max(0, (strongholdOf(hold.id)?.safePeriod ?? 0) - secondsHeld(hold));

/** Tells the player how long he has to wait. */
export function isCoolingDown(): boolean {
  const left = coolDownLeft();
  const time = left > 60 ? DateUtils.dateFormat(lang(4135), left) : left;
  if (left > 0) TipsViewSystem.show(lang(4134, time));
  return left > 0;
}

export function begin({ targetId: id, ...attack }: Attack): void {
  FightService.instance.guildWarBattle({ id, ...attack });
}

/** Whoever has a hold is asked whether he gives it up. */
export function attack(target: Attack): void {
  if (GuildWarData.myTarget) openScreen(WindowType.GuildWarBackTips, { type: Question.giveUp, ...target });
  else begin(target);
}
