import { lang } from "#shell/start/lang.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { List } from "#kit/List.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { RankServices } from "./RankServices.ts";

/** A row of a ranking. For a free place, only the type of the ranking is set. */
export type Ranked = Partial<RankItemInfo> & { ranktype: number };

interface View {
  rankList: List;
  myRankText: TextField;
  noRank: TextField;
  nowText: TextField;
}

/** The number of places that are always shown. */
const places = 20;

export const vacant = () => lang(4301);

/** Writes a player's score in the unit of the ranking. */
export function showValue(text: TextField, type: number, value: number): void {
  text.setVar("name", RankServices.rowOf(type)?.desc ?? "").setVar("value", value);
}

/** Fills the list of a ranking's window and the player's own place below it. */
export function showRanking(view: View, type: number, ranked: readonly RankItemInfo[]): void {
  const own = ranked.find(({ PlayerId }) => PlayerId === MyData.user.id);
  view.myRankText.text = own ? String(own.Rank) : "";
  view.noRank.visible = !own;
  showValue(view.nowText, type, own?.FightValue ?? 0);
  const rows: Partial<RankItemInfo>[] = ranked.filter((row) => row !== own || row.Rank <= places);
  while (rows.length < places) rows.push({});
  view.rankList.data = rows.map((row): Ranked => ({ ...row, ranktype: type }));
}
