import { ConfigType } from "#declarations/ConfigType.ts";
import { resources } from "#engine/resources/resources.ts";
import { AssetLoaderQueue } from "#shell/resources/AssetLoaderQueue.ts";
import { filesOf, markSkeleton } from "#shell/skeleton/skeletonUse.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { effectsOf } from "../replay/skills/loadEffects.ts";
import { heroSkeleton } from "../replay/units/heroSkeleton.ts";
import { introOf } from "../screen/intros.ts";
import { driver } from "./challenge.ts";
import type { FightStartInfo } from "./records.ts";

/** What the screen of a fight needs besides its own package. */
export const fightPackages = ["BattleUI", "BossStatus"];

/** Only a few files at a time, because the player is looking at something else that may still be loading. */
const queue = new AssetLoaderQueue(3);

/** Loads what a fight shows, long before it begins. */
export function loadAhead({ type, report }: FightStartInfo): void {
  const { roleArr1, roleArr2, team1, team2 } = report;
  const units = [...roleArr1, ...roleArr2];
  const figures = units.map(({ heroID, starID = 0, skinID = 0 }) => heroSkeleton(heroID, starID, skinID));
  const intro = introOf(JsonTableMgr.getByKey(ConfigType.fightInfo, type)?.battleType);
  const skeletons = [...figures, intro, ...effectsOf(report)];
  // Registered, so that they are freed even if the fight is never shown.
  for (const name of skeletons) markSkeleton(name, 0);
  const files = [
    ...["FightView", ...fightPackages].flatMap((name) => resources.keysOf(name) ?? []),
    driver().getBattleSceneConfig(type).bg,
    ...[team1, team2].map((team) => R.getHeadUrl(team?.head ?? 0)),
    ...units.map(({ race }) => R.getCardRaceMiniIconURL(race)),
    ...skeletons.flatMap(filesOf),
  ];
  // If a file is missing, the error is reported when the fight shows it.
  for (const file of files) queue.push(file, 0).catch(() => {});
}
