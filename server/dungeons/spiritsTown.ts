import { FightTypeEnum } from "#declarations/battle.ts";
import { day } from "#declarations/days.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { HP_proto } from "#schema/schema.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { attacksLeft, isOpenNow, mayEnter, todaysHours } from "./spirits.ts";
import { rewardDay } from "./spiritsRanking.ts";

/**
 * The people of the town on the hero spirits' battlefield. Some come when it opens, and all get their rewards when it
 * closes.
 */

/** One of this many people comes when it opens. */
const eager = 5;

const lineupOf = (type: FightTypeEnum) => `${ClientSettingType.FIGHT_LINEUP}_${type}`;

function attack(inhabitant: Player): void {
  if (!isOpenNow() || !mayEnter(inhabitant) || !attacksLeft(inhabitant)) return;
  const { clientSetting } = inhabitant.json;
  clientSetting[lineupOf(FightTypeEnum.YING_LING_ZHAN_CHANG)] ??=
    clientSetting[lineupOf(FightTypeEnum.HOOK_BATTLE)];
  act(inhabitant, HP_proto.code.HEROIC_BOSS_CHALLENGE_C, {});
}
often(15, attack);

const begin = () => inhabitants().forEach((one, index) => index % eager || attack(one));
onSettled(begin);

function keepHours(hour: "begin" | "end", call: () => void): void {
  const today = todaysHours()[hour];
  at(today > now() ? today : today + day, () => {
    call();
    keepHours(hour, call);
  });
}
keepHours("begin", begin);
keepHours("end", rewardDay);
