/*
 * Turns pushed attribute changes that belong to features into new state and events. The table is
 * merged with two others in updateValue.ts, which looks up the kind and calls the entry with the
 * pushed text and the player. An entry reads the text as a number or as JSON, writes it to the
 * player's blocks or hands it to a service or class, and often dispatches an event afterwards.
 * State is written before the event, so listeners can read it. If the service or class is not
 * loaded, its part of the change is skipped.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { UPDATETYPE as Kind } from "#declarations/UPDATETYPE.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { saveUnseen } from "#shell/util/unseen.ts";
import { type Change, checkProgress, extra, info, numberOf, tell, tellNumber } from "./changes.ts";

/** The activity that sets challenges for the player's levels. */
const challengeLevel = 101;

/** Attributes that belong to features. */
export const ofFeatures: { readonly [kind: number]: Change | undefined } = {
  // Heroes and their equipment
  [Kind.MEDAL_REFINE_EXP_UPDATE]: (value) => serviceIfLoaded("MedalService")?.setRefineExp(numberOf(value)),
  [Kind.YOKE_REQUEST]: tell(GameEvent.HERO_YOKE_REQUEST),
  [Kind.NEW_INSTRUCTOR]: tellNumber(GameEvent.TEACHER_UNLOCK),
  [Kind.HERO_MAXSTART]: extra("heroMaxStart"),
  [Kind.HIGH_RECRIUTMENT]: extra("high10NotSpecialDrop"),
  // The count is in the block before the event goes out, so a listener that reads it there gets
  // the new one.
  [Kind.ZHAOMURIGHTUPDATE](value, { json }) {
    json.trumpDrawBuyNum = numberOf(value);
    EventMgr.dispatch(GameEvent.UPDATEZHAOMURIGHTBUY);
  },
  [Kind.GET_SKINID](value) {
    const skins = serviceIfLoaded("HeroSkinService");
    const skinId = numberOf(value);
    // A skin counts as new if its list has at most one entry or is missing: length 1 gives !(1 >
    // 1), so true, while length 2 gives false. Without the service the length counts as 0, so the
    // skin is still saved as unseen.
    const isNew = !((skins?.heroSkinidMap.get(skinId)?.length ?? 0) > 1);
    if (skins) skins.heroSkinIsNew = { skinId, isNew };
    if (isNew) saveUnseen("NewSkin", [skinId]);
    EventMgr.dispatch(GameEvent.HERO_SKIN_NEW);
  },

  // Mail, chat and guild
  [Kind.GET_MAIL_UPDATE]: () => serviceIfLoaded("MailService")?.sendGetMailLstDelay(),
  [Kind.CHAT_FILTER]: tellNumber(GameEvent.PLAYER_CHAT_BLOCK),
  [Kind.CHATCOLOUR]: extra("chatColour"),
  [Kind.RANKKING1](value, { jsonExt }) {
    // JSON.parse throws on an empty text, so an empty push leaves both the ranks and the colour as
    // they were.
    if (!value) return;
    const ranks: number[] = (jsonExt.rankking1 = JSON.parse(value));
    // With ranks [2, 5], colour 5 stays and colour 3 is reset below. A missing colour is looked up
    // as 0.
    if (ranks.includes(jsonExt.chatColour ?? 0)) return;
    // The colour was a reward for a rank that the player has lost.
    jsonExt.chatColour = 0;
    serviceIfLoaded("KingRankService")?.chooseColor(0);
  },
  [Kind.KINGBOX_REWARD]: (value) => classIfLoaded("KingRankData")?.addCanReward(value),
  [Kind.LEGIONWAR_HOLD_CHANGED]: (value) =>
    serviceIfLoaded("GuildWarServices")?.targetUpdate(numberOf(value)),
  [Kind.LEGIONWAR_BROADCAST]: (value) => classIfLoaded("GuildWarData")?.updateMsg(value),

  // Army souls
  [Kind.ARMYSOUL_LEVEL_UPDATE]: soulEntry("souls", GameEvent.ARMY_SOUL_LVUP),
  [Kind.ARMYSOUL_SOUL_REWARD]: soulEntry("soulsReward", GameEvent.ARMY_SOUL_REWARD_UP),
  [Kind.ARMYSOUL_CURR_SOUL](value, { json }) {
    const soul = numberOf(value);
    // Object.assign changes just these two fields, so the maps that soulEntry keeps in the same
    // block survive. Soul 0 also makes dtLastPk 0, because the && stops there; any other soul gets
    // the current server time.
    Object.assign((json.armySoul ??= {}), { soul, dtLastPk: soul && MyData.serverTime });
    EventMgr.dispatch(GameEvent.ARMY_SOUL_OCCUPY_UP);
  },
  [Kind.ARMY_SOUL_TAKE]: (value) => classIfLoaded("ArmyData")?.showUpdate(value),

  // Towers and mazes
  [Kind.TOWERID_UPDATE](value, user) {
    user.towerID = numberOf(value);
    checkProgress();
    EventMgr.dispatch(GameEvent.achievementTaskDataResult);
    // The payload repeats the event's name in front, so listeners find the tower's id at index 1.
    EventMgr.dispatch(GameEvent.towerDataResult, [GameEvent.towerDataResult, user.towerID]);
  },
  // Of the maze entries that go to FogTowerData, the score alone is converted to a number. The
  // others hand over the text as it came.
  [Kind.MAZE_POS_DIG]: (value) => classIfLoaded("FogTowerData")?.updateEvent(value),
  [Kind.MAZE_HOE]: (value) => classIfLoaded("FogTowerData")?.updateMazeHoE(value),
  [Kind.MAZE_SCORE]: (value) => classIfLoaded("FogTowerData")?.updateScore(numberOf(value)),
  [Kind.MAZE_DROPMAP]: (value) => classIfLoaded("FogTowerData")?.updateReward(value),
  [Kind.MAZE_LOG]: (value) => classIfLoaded("FogTowerData")?.updateLog(value),
  [Kind.MAZE_ANSWER]: (value) => classIfLoaded("FogTowerData")?.updateAnswer(value),
  [Kind.MAZE_TASK]: (value) => classIfLoaded("FogTowerData")?.updateTask(value),
  [Kind.MAZE_MAX_STAGE]: extra("mazeMaxStage"),

  // Bosses
  [Kind.TOP_CARDID_ARR](value, { jsonExt }) {
    // Here an empty text means an empty list, whereas for RANKKING1 it means no change.
    jsonExt.topCardIDArr = value ? JSON.parse(value) : [];
  },
  [Kind.SUPERBOSS_STAGE]: (value) => classIfLoaded("SuperBossData")?.updateItem(value),
  [Kind.SUPERBOSS_TOTAL_STAR](value, { json }) {
    (json.superBossMapInfo ??= {}).totalStar = value;
    classIfLoaded("SuperBossData")?.checkRewardRed();
    EventMgr.dispatch(GameEvent.SUPER_BOSS_STAR_UP);
  },
  [Kind.SUPERBOSS_ACTIONPOWER](value, { json }) {
    if (!value) return;
    const { actionPower, nextAddTime, buyPower } = JSON.parse(value);
    // Picks three fields and merges them, so the totalStar written by the entry above stays. A
    // field that the push leaves out is overwritten with undefined.
    Object.assign((json.superBossMapInfo ??= {}), { actionPower, nextAddTime, buyPower });
    EventMgr.dispatch(GameEvent.SUPER_BOSS_ACTION_UP);
    classIfLoaded("SuperBossData")?.checkActionRed();
  },
  [Kind.SUPERBOSS_REWARD](value) {
    const bosses = classIfLoaded("SuperBossData");
    // Optional chaining cannot stand on the left of an assignment, hence the separate test.
    if (bosses) bosses.superBlood = numberOf(value);
  },
  [Kind.CROSSBOSS_START]: tellNumber(GameEvent.CROSSBOSS_UPDATE),
  [Kind.CROSSBOSS_END]: tell(GameEvent.CROSSBOSS_END),
  [Kind.CROSSBOSS_INFO_UPDATE](value) {
    const record = JSON.parse(value);
    // JSON.parse may also return null or a plain number, which is not passed on.
    if (isObject(record)) serviceIfLoaded("CrossBossService")?.updateCopyInfo(record);
  },
  [Kind.UPDATE_SEALKING]: info("sealkingId", GameEvent.UPDATE_SEALKING),

  // Tasks, activities and offers
  [Kind.MILESTONETASK_FINISH]: (value) => serviceIfLoaded("AchievementService")?.announce(numberOf(value)),
  [Kind.STAGE_DATA](value, { json }) {
    // The stage arrives wrapped in a list and its first element is kept. An empty list sets the
    // stage to undefined.
    [json.stage] = JSON.parse(value);
    EventMgr.dispatch(GameEvent.stageDataResult);
  },
  [Kind.WEEK_ACTIVE](value, { jsonExt }) {
    jsonExt.weekActive = JSON.parse(value).weekActive;
  },
  [Kind.LIMIT_PACKAGE]: tellNumber(GameEvent.GET_LIMITGIFT),
  [Kind.LIMIT_PACKAGE2]: tellNumber(GameEvent.GET_LIMITGIFT_2),
  [Kind.LOTTERY]: tell(GameEvent.JSON_INFO_LOTTERY),
  [Kind.PLAYER_THEME_DRAW_BLESS]: extra("bless", GameEvent.ACTIVITY_THEME_BLESS_UP),
  [Kind.LIMITACIVITY_TYPE1](value) {
    const activities = serviceIfLoaded("ActivityService");
    const record = JSON.parse(value);
    // The record is keyed by activity, and just the one for 101 is kept. A push without that key
    // sets challengeData to undefined.
    if (activities && isObject(record)) activities.challengeData = record[challengeLevel];
  },
  [Kind.PLAYER_DYNAMIC_ACTIVITY](value, { json }) {
    // Merges by id: activities that the push does not name keep their records. Each named one gets
    // its own event, so an empty object dispatches nothing.
    for (const [id, record] of Object.entries(JSON.parse(value))) {
      (json.dynamicActivity ??= {})[id] = record;
      EventMgr.dispatch(GameEvent.ACTIVITY_DYNAMIC_UPDATE, id);
    }
  },
};

/**
 * The null test is needed because typeof null is "object"; arrays pass as well. This constant may
 * stand below the table since entries use it only when they run. soulEntry is called while the
 * table is being built, so it must remain a hoisted function declaration.
 */
const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null;

/** The number holds the id of the soul in its upper 16 bits and the value in its lower 16 bits. */
function soulEntry(name: "souls" | "soulsReward", event: EventName): Change {
  return (text, { json }) => {
    const pair = numberOf(text);
    // For example, 196613 is 3 * 65536 + 5, so it gives soul 3 and value 5.
    const [soul, value] = [pair >> 16, pair & 0xffff];
    const armySoul = (json.armySoul ??= {});
    // The server sends an empty map as an empty list.
    if (!armySoul[name] || Array.isArray(armySoul[name])) armySoul[name] = { ...armySoul[name] };
    // Only this soul's entry changes. The event carries just the soul's id, so listeners have to
    // read the value from the map.
    armySoul[name][soul] = value;
    EventMgr.dispatch(event, soul);
  };
}
