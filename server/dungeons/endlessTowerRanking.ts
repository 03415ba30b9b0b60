import { awardBase } from "#assets/tables/awardBase.ts";
import { endlessTower } from "#assets/tables/endlessTower.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { RankType } from "#declarations/social.ts";
import { code } from "#schema/HP_proto.ts";
import { storedLineup } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { onRanking, rankedPlayers } from "#server/rankings/rankings.ts";
import { sendMail } from "#server/social/mail.ts";
import { chaptersOf } from "#server/world/world.ts";
import { mayClimb, runOf, towerOf } from "./endlessTower.ts";

/** The ranking of the endless tower, its daily rewards, and the runs of the town's people. */

const board = RankType.RANK_TYPE_VACANT_1;
onRanking(board, (player) => towerOf(player).highTowerId);

const bands = awardBase.rows.filter(({ type }) => type === 28);
const template = 43;

function reward(): void {
  for (const [index, player] of rankedPlayers(board).entries()) {
    const place = index + 1;
    const band = bands.find(({ params }) => place <= Number(params));
    if (band) sendMail(player, { template, values: [place], goods: band.awards });
  }
}

function waitForMidnight(): void {
  at(midnight(now()) + day, () => {
    reward();
    waitForMidnight();
  });
}
waitForMidnight();

// The people of the town

const { HOOK_BATTLE, VACANT } = FightTypeEnum;

/** Someone who has won a main stage has also won the floors of the same difficulty. */
onSettled(() => {
  for (const player of inhabitants().filter(mayClimb)) {
    const stage = chaptersOf(player).ingFbId;
    towerOf(player).highTowerId = endlessTower.rows.findLast(({ unit }) => unit < stage)?.id ?? 0;
    const lineup = storedLineup(player, HOOK_BATTLE).join();
    player.json.clientSetting[`${ClientSettingType.FIGHT_LINEUP}_${VACANT}`] = lineup;
  }
});

const isOnHisWay = (player: Player) => runOf(player).run?.isOver === false;

/** Continues when the last fights could have been watched, like a real player. Always chooses the first buff. */
function goOnLater(player: Player): void {
  if (!isOnHisWay(player)) return;
  at(now() + runOf(player).run!.secondsToSee, () => {
    act(player, code.ENDLESS_TOWER_GET_RAND_SKILL_C, {});
    const [skillId] = runOf(player).run!.offer;
    act(player, code.ENDLESS_TOWER_CHOOSE_SKILL_C, { skillId: skillId!, isAutoChooseSkill: 0 });
    goOnLater(player);
  });
}
often(90, (inhabitant) => {
  if (!mayClimb(inhabitant) || isOnHisWay(inhabitant)) return;
  act(inhabitant, code.ENDLESS_TOWER_FIGHT_C, {});
  goOnLater(inhabitant);
});
