import type { ArmySoulRow } from "#assets/tables/armysoul.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { HeroConfigs } from "#heroes/rules/HeroConfigs.ts";
import { lang } from "#shell/start/lang.ts";

interface Lines {
  raceTxt: TextField;
  addAtt0: TextField;
  addAtt1: TextField;
  addAtt2: TextField;
}

/** Describes the bonus for the holder of a soul's seat, and the heroes that get it. */
export function showGifts(view: Lines, { race, attr, all_race }: ArmySoulRow): void {
  view.raceTxt.text = HeroConfigs.getHeroRaceStr(race);
  view.addAtt0.text = lang(15003, attr[15]! / 100);
  view.addAtt1.text = lang(15004, attr[16]! / 100);
  view.addAtt2.text = lang(15005, all_race);
}
