import { GameEvent } from "#declarations/GameEvent.ts";
import { UpdatePlayerAttrType as Kind } from "#schema/Const_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { neighbour } from "../../neighbours.ts";
import {
  type Change,
  checkProgress,
  extra,
  hand,
  handNumber,
  info,
  numberOf,
  tell,
  tellNumber,
} from "./changes.ts";

/** The activity whose levels challenge the player. */
const challengeLevel = 101;

/** What the features keep in the player's record, or by themselves. */
export const ofFeatures: { readonly [kind: number]: Change | undefined } = {
  // Heroes and their equipment
  [Kind.UPDATE_MEDAL_REFINE_EXP_UPDATE]: handNumber("MedalService", "setRefineExp"),
  [Kind.UPDATE_YOKE_REQUEST]: tell(GameEvent.HERO_YOKE_REQUEST),
  [Kind.UPDATE_NEW_INSTRUCTOR]: tellNumber(GameEvent.TEACHER_UNLOCK),
  [Kind.UPDATE_HERO_MAXSTART]: extra("heroMaxStart"),
  [Kind.UPDATE_HIGH_RECRIUTMENT]: extra("high10NotSpecialDrop"),
  [Kind.UPDATE_TRUMP_DRAW_BUY_NUM](value, { json }) {
    json.trumpDrawBuyNum = numberOf(value);
    EventMgr.dispatch(GameEvent.UPDATEZHAOMURIGHTBUY);
  },
  [Kind.UPDATE_GET_SKINID](value) {
    const skins = neighbour("HeroSkinService");
    const skinId = numberOf(value);
    if (skins) skins.heroSkinIsNew = { skinId, isNew: !((skins.heroSkinidMap[skinId]?.length ?? 0) > 1) };
    EventMgr.dispatch(GameEvent.HERO_SKIN_NEW);
  },

  // Mail, chat and guild
  [Kind.UPDATE_GET_MAIL_UPDATE]: () => neighbour("MailService")?.sendGetMailLstDelay(),
  [Kind.UPDATE_CHAT_FILTER]: tellNumber(GameEvent.PLAYER_CHAT_BLOCK),
  [Kind.UPDATE_CHATCOLOUR]: extra("chatColour"),
  [Kind.UPDATE_RANKKING1](value, { jsonExt }) {
    if (!value) return;
    jsonExt.rankking1 = JSON.parse(value);
    if (jsonExt.rankking1.includes(jsonExt.chatColour)) return;
    // The colour belongs to a rank that is lost.
    jsonExt.chatColour = 0;
    neighbour("KingRankService")?.chooseColor(0);
  },
  [Kind.UPDATE_KINGBOX_REWARD]: hand("KingRankData", "addCanReward"),
  [Kind.UPDATE_LEGIONWAR_HOLD_CHANGED]: handNumber("GuildWarServices", "targetUpdate"),
  [Kind.UPDATE_LEGIONWAR_BROADCAST]: hand("GuildWarData", "updateMsg"),

  // Army souls
  [Kind.UPDATE_ARMYSOUL_LEVEL_UPDATE]: soulEntry("souls", GameEvent.ARMY_SOUL_LVUP),
  [Kind.UPDATE_ARMYSOUL_SOUL_REWARD]: soulEntry("soulsReward", GameEvent.ARMY_SOUL_REWARD_UP),
  [Kind.UPDATE_ARMYSOUL_CURR_SOUL](value, { json }) {
    const soul = numberOf(value);
    Object.assign((json.armySoul ??= {}), { soul, dtLastPk: soul && MyData.serverTime });
    EventMgr.dispatch(GameEvent.ARMY_SOUL_OCCUPY_UP);
  },
  [Kind.UPDATE_ARMY_SOUL_TAKE]: hand("ArmyData", "showUpdate"),

  // Towers and mazes
  [Kind.UPDATE_TOWERID_UPDATE](value, user) {
    user.towerID = numberOf(value);
    checkProgress();
    EventMgr.dispatch(GameEvent.achievementTaskDataResult);
    EventMgr.dispatch(GameEvent.towerDataResult, [GameEvent.towerDataResult, user.towerID]);
  },
  [Kind.UPDATE_MAZE_POS_DIG]: hand("FogTowerData", "updateEvent"),
  [Kind.UPDATE_MAZE_HOE]: hand("FogTowerData", "updateMazeHoE"),
  [Kind.UPDATE_MAZE_SCORE]: handNumber("FogTowerData", "updateScore"),
  [Kind.UPDATE_MAZE_DROPMAP]: hand("FogTowerData", "updateReward"),
  [Kind.UPDATE_MAZE_LOG]: hand("FogTowerData", "updateLog"),
  [Kind.UPDATE_MAZE_ANSWER]: hand("FogTowerData", "updateAnswer"),
  [Kind.UPDATE_MAZE_TASK]: hand("FogTowerData", "updateTask"),
  [Kind.UPDATE_MAZE_MAX_STAGE]: extra("mazeMaxStage"),

  // Bosses
  [Kind.UPDATE_TOP_CARDID_ARR](value, { jsonExt }) {
    jsonExt.topCardIDArr = value ? JSON.parse(value) : [];
  },
  [Kind.UPDATE_SUPERBOSS_STAGE]: hand("SuperBossData", "updateItem"),
  [Kind.UPDATE_SUPERBOSS_TOTAL_STAR](value, { json }) {
    (json.superBossMapInfo ??= {}).totalStar = value;
    neighbour("SuperBossData")?.checkRewardRed();
    EventMgr.dispatch(GameEvent.SUPER_BOSS_STAR_UP);
  },
  [Kind.UPDATE_SUPERBOSS_ACTIONPOWER](value, { json }) {
    if (!value) return;
    const { actionPower, nextAddTime, buyPower } = JSON.parse(value);
    Object.assign((json.superBossMapInfo ??= {}), { actionPower, nextAddTime, buyPower });
    EventMgr.dispatch(GameEvent.SUPER_BOSS_ACTION_UP);
    neighbour("SuperBossData")?.checkActionRed();
  },
  [Kind.UPDATE_SUPERBOSS_REWARD](value) {
    const bosses = neighbour("SuperBossData");
    if (bosses) bosses.superBlood = numberOf(value);
  },
  [Kind.UPDATE_CROSSBOSS_START]: tellNumber(GameEvent.CROSSBOSS_UPDATE),
  [Kind.UPDATE_CROSSBOSS_END]: tell(GameEvent.CROSSBOSS_END),
  [Kind.UPDATE_CROSSBOSS_INFO_UPDATE](value) {
    const record = JSON.parse(value);
    if (isObject(record)) neighbour("CrossBossService")?.updateCopyInfo(record);
  },
  [Kind.UPDATE_SEALKING_ID]: info("sealkingId", GameEvent.UPDATE_SEALKING),

  // Tasks, activities and offers
  [Kind.UPDATE_MILESTONETASK_FINISH]: (value) => FairyGUI.open(["AchievementTips", value]),
  [Kind.UPDATE_STAGE_DATA](value, { json }) {
    [json.stage] = JSON.parse(value);
    EventMgr.dispatch(GameEvent.stageDataResult);
  },
  [Kind.UPDATE_WEEK_ACTIVE](value, { jsonExt }) {
    jsonExt.weekActive = JSON.parse(value).weekActive;
  },
  [Kind.UPDATE_LIMIT_PACKAGE]: tellNumber(GameEvent.GET_LIMITGIFT),
  [Kind.UPDATE_LIMIT_PACKAGE2]: tellNumber(GameEvent.GET_LIMITGIFT_2),
  [Kind.UPDATE_LOTTERY]: tell(GameEvent.JSON_INFO_LOTTERY),
  [Kind.UPDATE_PLAYER_THEME_DRAW_BLESS]: extra("bless", GameEvent.ACTIVITY_THEME_BLESS_UP),
  [Kind.UPDATE_LIMITACIVITY_TYPE1](value) {
    const activities = neighbour("ActivityService");
    const record = JSON.parse(value);
    if (activities && isObject(record)) activities.challengeData = record[challengeLevel];
  },
  [Kind.UPDATE_PLAYER_DYNAMIC_ACTIVITY](value, { json }) {
    for (const [id, record] of Object.entries(JSON.parse(value))) {
      (json.dynamicActivity ??= {})[id] = record;
      EventMgr.dispatch(GameEvent.ACTIVITY_DYNAMIC_UPDATE, id);
    }
  },
};

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null;

/** One number holds the soul in its upper 16 bits, and what belongs to it in the lower ones. */
function soulEntry(name: "souls" | "soulsReward", event: string): Change {
  return (text, { json }) => {
    const pair = numberOf(text);
    const [soul, value] = [pair >> 16, pair & 0xffff];
    const armySoul = (json.armySoul ??= {});
    // An empty map comes as an empty list.
    if (!armySoul[name] || Array.isArray(armySoul[name])) armySoul[name] = { ...armySoul[name] };
    armySoul[name][soul] = value;
    EventMgr.dispatch(event, soul);
  };
}
