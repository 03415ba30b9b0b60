import type { OwnMatchBar as layout } from "#assets/ui/ArenaView/championMatch.ts";
import { midnight } from "#declarations/days.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { type AFJCUnit, FightGroup } from "#schema/Champion_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { ArenaService } from "../ArenaService.ts";
import { championship, final } from "./sides.ts";

const prepare = "开战前可以随时调整阵容";

/** The end of the player's last match. The data already contains the next one when a round is over. */
function lastMatch(): string {
  const { Round32 } = championship()!;
  const { id } = MyData.user;
  const last = Round32.findLast(({ WinId, LeftId, RightId }) => WinId && (LeftId === id || RightId === id));
  if (!last) return "";
  const rival = last.LeftId === id ? last.RightName : last.LeftName;
  return last.WinId === id ? `上一场战胜了${rival}，` : `上一场输给了${rival}，`;
}

const hoursAndMinutes = 17;
/** The server's time of day: "22:05". */
const clockOf = (seconds: number) =>
  DateFormats.getFormatBySecond(seconds - midnight(seconds), hoursAndMinutes);

/** A round begins when the time for guesses is over. The match for the third place comes before the final. */
function nextMatch({ LeftId }: AFJCUnit): string {
  const { Group, Round32 } = championship()!;
  if (Group === FightGroup.GROUP_3 && Round32[final]?.LeftId === LeftId) return "季军赛之后就是决赛";
  const begin = Number(MyData.championJCTime ?? 0) / 1000;
  return begin > MyData.serverTime ? `下一场${clockOf(begin)}开战` : prepare;
}

/**
 * The bar about the player's own match. Before it, the player can change the lineup; afterwards, the player can watch
 * it.
 */
export class OwnMatchBar extends renderOf<typeof layout>() {
  private report = "";

  protected override createChildren(): void {
    this.btnRecord.on("touchTap", this.onTap, this);
  }

  private onTap(): void {
    if (this.report) ArenaService.ins.sendChampionFightReport(this.report);
    else ArenaService.ins.saveChampionPos();
  }

  /** Returns the match if the player has one. */
  show(): AFJCUnit | undefined {
    const { isFight, myFightUnit } = championship()!;
    const match = isFight && myFightUnit?.LeftId ? myFightUnit : undefined;
    const { WinId = 0, reportID = "" } = match ?? {};
    this.report = reportID;
    this.btnRecord.title = reportID ? "回放录像" : "我的布阵";
    this.pages.result = !WinId ? "none" : WinId === MyData.user.id ? "won" : "lost";
    this.noteTxt.text = match ? this.noteOn(match) : prepare;
    return match;
  }

  private noteOn(match: AFJCUnit): string {
    const { result } = this.pages;
    if (result === "won") return "赢得漂亮，看台上都在喊你的名字！";
    return result === "lost" ? "虽败犹荣，下一届再来！" : lastMatch() + nextMatch(match);
  }
}
