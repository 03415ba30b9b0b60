import { winnableStages } from "#assets/tables/mainFb.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { duel, fight } from "./battles.ts";
import { sideOfIds, sideOfMonsters, sideOfPlayer } from "./sides.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { playerOf } from "#server/core/players.ts";
import { chaptersOf, stageOf, tellChapters } from "#server/world/world.ts";
import { did } from "#server/tasks/deeds.ts";

const { HOOK_BATTLE, JINGJI_DEFENSE } = FightTypeEnum;

/** New players get a first lineup. */
onEnter((player) => {
  const first = [...heroesOf(player).byId.keys()].slice(0, 6);
  const lineup = { [`${ClientSettingType.FIGHT_LINEUP}_${HOOK_BATTLE}`]: [...first, 0].join() };
  player.json.clientSetting = { ...lineup, ...player.json.clientSetting };
}, Moment.server);

/** At the last stage, a victory gives nothing and leads nowhere. But the fight counts, because tasks ask for fights. */
answer(HP_proto.code.MAIN_FB_FIGHT_C, (player) => {
  const { id, unitId, lvLimit } = stageOf(player);
  if (player.info.level < lvLimit) refuse(ReturnCode.failed);
  const leadsOn = id <= winnableStages;
  const reward = leadsOn ? rewardOf(id) : undefined;
  const { isWon, battleInfo } = fight(player, HOOK_BATTLE, sideOfMonsters(unitId), reward);
  did(player, "stageFights");
  if (isWon && leadsOn) {
    const chapters = chaptersOf(player);
    chapters.highFbId = chapters.ingFbId++;
    tellChapters(player);
  }
  return { battleInfo };
});

/** The gold, and the experience for heroes and the player. */
const rewardOf = (stage: number) =>
  `10000_1002_${500 + 60 * stage},10000_1014_${400 + 50 * stage},10000_1004_${40 + 6 * stage}`;

/** Fights against a friend's lineup for defence. If the friend has none, against that of the main stages. */
answer(NetConst.GW_CLIENT_FRIEND_PK, (player, { friendUserID, upCardIndexArr }) => {
  const friend = playerOf(friendUserID);
  const defence = sideOfPlayer(friend, JINGJI_DEFENSE);
  const enemies = defence.combatants.length ? defence : sideOfPlayer(friend, HOOK_BATTLE);
  return { jsonReport: duel(sideOfIds(player, upCardIndexArr), enemies) };
});
