import type { Loader } from "#kit/Loader.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { lang } from "#shell/start/lang.ts";

const medals = 3;
const address = "ui://YinglingFight/ui_icon_paihang_paiming_";

/** The medal for one of the first places, or an empty string. */
export const medalOf = (place: number): string => (place > 0 && place <= medals ? `${address}${place}` : "");
export const luckyMedal = `${address}lucky`;

interface OwnPlace {
  myRankLoader: Loader;
  myRankTxt: TextField;
  noRankTxt: TextField;
  readonly pages: { noRank: "ranked" | "none"; isLoader: "number" | "medal" };
}

/** Shows the player's own place in a window. 0 means not ranked. */
export function showOwnPlace({ myRankLoader, myRankTxt, noRankTxt, pages }: OwnPlace, place: number): void {
  const medal = medalOf(place);
  pages.noRank = place > 0 ? "ranked" : "none";
  pages.isLoader = medal ? "medal" : "number";
  myRankLoader.url = medal;
  myRankTxt.text = String(place);
  noRankTxt.text = lang(206);
}
