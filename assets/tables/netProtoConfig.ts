/*
 * Lists, as plain data, the fields and wire types of the request and reply for each message code,
 * and turns the whole list into one resource. The codes from `NetConst` are the keys, so two
 * entries with the same code would collapse into the later one. An entry names only the directions
 * that it describes, and `{}` stands for a direction without fields. `satisfies` checks each entry
 * against `OlderMessage` but keeps the exact type of the object, so a type derived from it still
 * knows which fields belong to which code. At the end, the finished object goes through
 * `fieldListFile`, so field lists are edited in one place.
 */
import { NetConst } from "#net/older/NetConst.ts";
import { fieldListFile, type OlderMessage } from "#net/older/olderMessage.ts";

/**
 * The record shared by the replies about red packets and about bullion, so a field changed here
 * changes in all of them at once. It appears bare where a reply carries one packet, as in
 * `m_structNewRedBag`, and as `[redPacket]` where it carries a list. `gotPlayer` follows the same
 * notation: its single element describes each entry of a list, not a list of length one. `id` has
 * the same type, uint64, as `m_nRedBagId` in the requests that take a packet, and the two have to
 * stay alike. `as const` is needed because this object stands outside the `satisfies` check below:
 * without it, "uint64" would widen to `string`, and the exact field types would be lost.
 */
const redPacket = {
  id: "uint64",
  type: "uint8",
  number: "uint8",
  gotCount: "uint32",
  gotTimes: "uint32",
  forceTimes: "uint8",
  createTime: "uint32",
  createPlayer: "uint32",
  createPlayerName: "string",
  serverID: "uint32",
  serverName: "string",
  head: "uint32",
  picframeID: "uint32",
  gotPlayer: [
    {
      gotCount: "uint32",
      robTime: "uint32",
      playerId: "uint32",
      playerName: "string",
      serverID: "uint32",
      serverName: "string",
    },
  ],
} as const;

/**
 * What travels under the codes of the older message set, each added with the feature that uses it:
 *
 *     [NetConst.GW_CLIENT_OPT_COPY]: {
 *       request: { nCopyID: "uint8", nOpt: "uint8" },
 *       reply: { jsonData: "json", players: [{ id: "uint64", name: "string" }] },
 *     },
 */
export const olderMessages = {
  [NetConst.CL_NEW_DAY]: { reply: {} },
  [NetConst.CL_TEST]: {
    request: { m_strMsg: "string", m_value1: "uint32", m_value2: "uint32" },
    reply: { m_retVal: "uint32" },
  },

  // Data of heroes in addition to the records of the newer messages
  [NetConst.CL_CARD_UPDATE]: {
    reply: {
      m_vecCards: [{ id: "string", lock: "uint8", looking: "uint32", gemLevel: "uint8", gemType: "uint8" }],
    },
  },
  [NetConst.GW_CLIENT_BAG_CARDLOCK]: { request: { m_nCardIndex: "string", m_nIsLock: "uint8" } },
  [NetConst.GW_CLIENT_CARD_LOOKING_UP]: {
    request: {
      m_nCardIndex: "string",
      m_vecLookingIndexArr: ["uint32"],
      m_vecLookingCountArr: ["uint32"],
    },
  },
  [NetConst.GW_CLIENT_CARD_DEGM_START]: { request: { m_nCardIndex: "string" } },
  [NetConst.GW_CLIENT_CARD_DEGM_UP]: { request: { m_nCardIndex: "string", m_nIsLock: "uint8" } },
  [NetConst.GW_CLIENT_CARD_DEGM_CLEAR]: { request: { m_nCardIndex: "string" } },
  [NetConst.GW_CLIENT_CARD_DEGM_CLEAR_YES]: { request: { m_nCardIndex: "string" } },
  [NetConst.GW_CLIENT_CARD_DEGM_RESET]: { request: { m_nCardID: "string" } },

  [NetConst.GW_CLIENT_GET_SHARE_DATA]: {
    request: { m_nId: "string", m_nPlayerId: "uint32", m_nServerId: "uint32", m_nType: "uint8" },
    reply: { jsonInfo: "json" },
  },

  [NetConst.GW_CLIENT_MIRAGE_BUY_DISCOUNT_ITEM]: { request: { m_nGoodsId: "uint32", m_nCount: "uint32" } },
  [NetConst.GW_CLIENT_MIRAGE_BUY_INNER_ITEM]: { request: { m_nItemIndex: "uint8", m_nCount: "uint32" } },
  [NetConst.GW_CLIENT_DAILY_RECHARGE_REWARD]: { request: { m_nRewardType: "uint8" } },

  // Worlds with many players at the same time
  [NetConst.GW_CLIENT_ENTER_COPY]: { request: { nCopyID: "uint8" } },
  [NetConst.GW_CLIENT_EXIT_COPY]: { request: {} },
  [NetConst.GW_CLIENT_OPT_COPY]: {
    request: { nCopyID: "uint8", nOpt: "uint8", nData: "uint32" },
    reply: { nData: "uint32", jsonData: "json" },
  },
  [NetConst.CL_AOI]: { reply: { event: "msg" } },

  // The boss of a theme
  [NetConst.GW_CLIENT_TOPIC_BOSS_BATTLE]: {
    request: { upCardIndexArr: ["string"] },
    reply: { jsonReport: "json", jsonDrop: "json", harmArr: ["uint32"] },
  },

  [NetConst.GW_CLIENT_GET_GOLD]: {
    request: { m_nGetGoldId: "uint8" },
    reply: { m_nGold: "uint32", m_nVipGold: "uint32" },
  },

  // The sky war
  [NetConst.GW_CLIENT_VAR_INFO]: { request: { m_nType: "uint32" }, reply: { jsonData: "json" } },
  [NetConst.GW_CLIENT_SKY_BATTLE]: {
    request: { enemyUserID: "uint32", upCardIndexArr: ["string"] },
    reply: { jsonReport: "json", jsonDrop: "json" },
  },
  [NetConst.GW_CLIENT_SET_COPY_OFFLINE]: { request: { nCopyID: "uint8", upCardIndexArr: ["string"] } },

  // A round of the automatic fight against the world boss
  [NetConst.GW_CLIENT_SOLDIER_CHALLENGE]: {
    request: { isContinue: "uint8" },
    reply: { status: "uint8", isKill: "uint8", harm: "uint64", lv: "uint32", jsonDrop: "json" },
  },

  // The boss that all servers fight
  [NetConst.GW_CLIENT_CROSSBOSS_APPLY]: { request: { m_nType: "uint8" } },
  [NetConst.GW_CLIENT_CROSSBOSS_BATTLE]: {
    request: { m_nUpHeroId: ["string"] },
    reply: { jsonReport: "json", jsonDrop: "json" },
  },
  [NetConst.GW_CLIENT_CROSSBOSS_SET_OFFLINE]: {
    request: { m_nAutoApply: "uint8", m_nInspire: "uint32", m_nResurgence: "uint32" },
  },
  [NetConst.GW_CLIENT_CROSSBOSS_OPT]: { request: { m_nOpt: "uint8", m_nSkillId: "uint32" } },
  [NetConst.GW_CLIENT_QUERY_SERVER_GROUP_INFO]: { request: {}, reply: { jsonGroupInfo: "json" } },

  // The super boss, who is fought with hired heroes
  [NetConst.GW_CLIENT_SUPERBOSS_HIRE_REFRESH]: { request: {} },
  [NetConst.GW_CLIENT_SUPERBOSS_HIRE_HERO_OPT]: {
    request: { nOpt: "uint8", nHeroIndex: "uint8", nBlSkillIndex: "uint8" },
  },
  [NetConst.GW_CLIENT_SUPERBOSS_TOTAL_STAR_REWARD]: { request: { m_nStar: "uint32" } },
  [NetConst.GW_CLIENT_SUPERBOSS_STAGE_BATTLE]: {
    request: { m_nMapId: "uint32", m_nStageId: "uint32", m_nDifficulty: "uint8", m_nUpHeroId: ["string"] },
    reply: { jsonReport: "json", jsonDrop: "json", buff: "json", taskFinish: "json" },
  },
  [NetConst.GW_CLIENT_SUPERBOSS_STAGE_SWEEP]: {
    request: { m_nCount: "uint32", m_nMapId: "uint32", m_nStageId: "uint32", m_nDifficulty: "uint8" },
    reply: { jsonDrop: "json" },
  },
  [NetConst.GW_CLIENT_SUPERBOSS_BUY]: {
    request: { m_nType: "uint8", m_nMapId: "uint32", m_nStageId: "uint32" },
  },

  // Army souls
  [NetConst.GW_CLIENT_QUERY_SOUL_PK_INFO]: {
    request: { vecSoulID: ["uint32"] },
    reply: {
      m_vecSoulPkInfo: [
        {
          nSoulID: "uint32",
          nPlayerID: "uint32",
          strNickname: "string",
          nCreateTime: "uint32",
          nBattleEffect: "uint32",
          jsonRole: "json",
        },
      ],
    },
  },
  [NetConst.GW_CLIENT_SOUL_PK_BATTLE]: {
    request: { nSoulID: "uint32", nPlayerID: "uint32", upCardIndexArr: ["string"] },
    reply: { jsonReport: "json", jsonDrop: "json" },
  },
  [NetConst.GW_CLIENT_SOUL_PK_UPLELVL]: { request: { nSoulID: "uint32" } },
  [NetConst.GW_CLIENT_SOUL_REWARD]: { request: { nSoulID: "uint32" } },
  [NetConst.GW_CLIENT_ARMYSOUL_ITEM_EXCHANGE]: { request: { mainItem: "uint32", count: "uint32" } },

  // The recorded fights of the endless tower, by path and floor
  [NetConst.GW_CLIENT_QUERY_VACANT_TOP_REPORT]: {
    request: { route: "uint8", stage: "uint32" },
    reply: { jsonInfo: "json" },
  },
  [NetConst.GW_CLIENT_QUERY_VACANT_REPORT]: { request: { id: "uint32" }, reply: { jsonInfo: "json" } },

  // The expedition along the old road
  [NetConst.GW_CLIENT_REMOTE_BATTLE_CHOOSE_DIFFICULTY]: { request: { m_nDifficulty: "uint8" } },
  [NetConst.GW_CLIENT_REMOTE_BATTLE]: {
    request: { upCardIndexArr: ["string"] },
    reply: { jsonReport: "json", jsonDrop: "json" },
  },
  [NetConst.GW_CLIENT_REMOTE_GET_PASS_REWARD]: { request: { battleIndex: "uint8" } },

  [NetConst.GW_CLIENT_GMCODE]: { request: { orderStr: "string" } },
  [NetConst.GW_CLIENT_FRIEND_PK]: {
    request: { friendUserID: "uint32", upCardIndexArr: ["string"] },
    reply: { jsonReport: "json" },
  },
  [NetConst.GW_CLIENT_ITEM_SELECT]: {
    request: { m_nUseItem: "uint32", m_nSelectItem: "uint32", m_nCount: "uint32" },
  },
  [NetConst.GW_CLIENT_SKIN_OPT]: {
    request: { m_nOpt: "uint8", m_nCardID: "string", m_nSkinID: "uint32" },
    reply: { m_nOpt: "uint8" },
  },
  [NetConst.GW_CLIENT_ITEM_EQUIPENCHANT]: { request: { m_nData: "uint8" } },
  [NetConst.GW_CLIENT_VISIT_INSTRUCTOR]: {
    request: { m_nType: "uint8" },
    reply: { m_ninstructorId: "uint8", m_nDropGroupId: "uint32", jsonDrop: "json", m_nMultiple: "uint8" },
  },
  [NetConst.GW_CLIENT_INSTRUCTOR_TALENT_STUDY]: { request: { m_nInstructorId: "uint8" } },
  [NetConst.GW_CLIENT_INSTRUCTOR_TALENT_UP]: {
    request: { m_nType: "uint8", m_nTalentId: "uint32", m_nInstructorId: "uint8" },
  },
  [NetConst.GW_CLIENT_INSTRUCTOR_SKILL_UP]: {
    request: { m_nInstructorId: "uint8", m_nSkillId: "uint32" },
  },
  [NetConst.GW_LIST_WEEK_HERO_CONSTRACT]: { reply: { vecHeroID: ["uint32"] } },
  [NetConst.GW_HERO_CONSTRACT]: {
    request: { nType: "uint8", nCardID: "string", nTargeHeroID: "uint32", nDays: "uint8" },
  },
  [NetConst.GW_HERO_CONSTRACT_RETUEN]: { request: { nIndex: "uint8" } },
  [NetConst.GW_CLIENT_GODWEAPON_RESET]: { request: { godWID: "uint8" } },
  [NetConst.GW_CLIENT_GODWEAPON_CORE_UP]: { request: { m_nSecCoreId: "uint8" } },
  [NetConst.Gw_CLIENT_GODWEAPON_CORE_BREAK]: { request: { m_nCoreType: "uint8" } },
  [NetConst.GW_CLIENT_HERO_ACTIVITY_REWARD]: { request: { m_nType: "uint8" } },
  [NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST]: { reply: { jsonActivity: "json" } },
  [NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_GIFT]: { request: { activityName: "string", giftID: "uint32" } },
  [NetConst.GW_CLIENT_7_DAYS_DAILY_REWARD]: { request: { id: "uint32" } },
  [NetConst.GW_CLIENT_7_DAYS_PROGRESS_REWARD]: { request: { id: "uint32" } },
  [NetConst.GW_CLIENT_KILL_CUBE_SHOOT]: {
    request: { m_nPos: "uint8" },
    reply: { m_nAwardID: "uint8", jsonDrop: "json" },
  },
  [NetConst.GW_CLIENT_ACTIVITY_LIMITED_RECRUIT]: {
    request: { m_nOpt: "uint8", m_nData: "uint32" },
    reply: { jsonCard: "json" },
  },

  // Themes
  [NetConst.GW_CLIENT_THEME_DRAW]: {
    request: { m_nDrawCount: "uint8" },
    reply: { m_vecDrawHole: ["uint8"], m_jsonDrop: "json" },
  },
  [NetConst.GW_CLIENT_THEME_DRAW_SHOP]: { request: { m_nShopID: "uint32", m_nCount: "uint32" } },
  [NetConst.GW_CLIENT_THEME_DAILY_SHOP]: { request: { m_nShopId: "uint32", m_nNum: "uint32" } },
  [NetConst.GW_CLIENT_DAILY_GIFT_OPT]: { request: { m_nType: "uint8" } },
  [NetConst.GW_CLIENT_DROP_EXCHANGE]: { request: { m_nGiftId: "uint32", m_nNum: "uint32" } },

  [NetConst.GW_CLIENT_PLATFORM_OPT]: { request: { m_nOpt: "uint8", m_nID: "uint32" } },
  [NetConst.GW_CLIENT_GET_RANK]: {
    request: { m_nType: "uint8" },
    reply: {
      m_nMyScore: "uint32",
      m_nMyRank: "uint32",
      m_vecRank: [
        {
          m_nPlayerID: "uint32",
          m_strNickname: "string",
          m_nScore: "uint32",
          m_nLevel: "uint16",
          m_nHead: "uint32",
          m_nPicframeID: "uint32",
          m_nBattlePower: "uint32",
        },
      ],
    },
  },

  // The guild war. Holds, captures and donations are sent as JSON texts.
  [NetConst.GW_CLIENT_QUERY_LEGION_WAR_HOLD]: {
    request: { vecHoldID: ["uint8"] },
    reply: { jsonVecHold: ["string"] },
  },
  [NetConst.GW_CLIENT_LEGION_WAR_BATTLE]: {
    request: { nHoldID: "uint8", nPlayerID: "uint32", upCardIndexArr: ["string"] },
    reply: { jsonReport: "json", jsonDrop: "json" },
  },
  [NetConst.GW_CLIENT_LEGION_WAR_ADD_BUFFER]: { request: { nHoldID: "uint8", nBufferID: "uint8" } },
  [NetConst.GW_CLIENT_LEGION_WAR_ASSIANT]: {
    request: { nHoldID: "uint8", nPlayerID: "uint32", nAssiantID: "uint8", upCardIndexArr: ["string"] },
  },
  [NetConst.GW_CLIENT_GET_LEGION_WAR_REPORT]: { reply: { vecReport: ["string"] } },
  [NetConst.GW_CLIENT_GET_LEGION_WAR_DONATE]: {
    request: { nOpt: "uint8" },
    reply: { nTotal: "uint32", vecLog: ["string"] },
  },

  // The fog tower. The contents of a cell are a separate record for each kind: fight, mine.
  [NetConst.GW_CLIENT_MAZE_OPT]: { request: { m_nOpt: "uint8", m_strPos: "string", m_nData: "uint32" } },
  [NetConst.GW_CLIENT_QUERY_POS_EVENT]: { request: { m_strPos: "string" }, reply: { strData: "json" } },
  [NetConst.GW_CLIENT_MAZE_BATTLE]: {
    request: { m_strPos: "string", upCardIndexArr: ["string"] },
    reply: { jsonReport: "json", jsonDrop: "json" },
  },

  // The hero spirits: the best fight of a ranked player
  [NetConst.GW_CLIENT_HEROIC_REPORT]: {
    request: { m_nReqPlayerId: "uint32" },
    reply: { jsonInfo: "json" },
  },

  // Red packets: worth money, or gold bars
  [NetConst.GW_CLIENT_RED_BAG_CLEAN]: {
    request: { m_nRedBagType: "uint8" },
    reply: { m_vecRedBag: [redPacket] },
  },
  [NetConst.GW_CLIENT_RED_BAG_FLUSH]: { request: {}, reply: { m_vecRedBag: [redPacket] } },
  [NetConst.GW_CLIENT_RED_BAG_SYSTEM_NOTICE]: {
    request: { m_nNoticeCount: "uint32" },
    reply: { m_vecNotices: ["string"] },
  },
  [NetConst.GW_CLIENT_RED_BAG_GET]: {
    request: { m_nRedBagId: "uint64", m_nIsForce: "uint8" },
    reply: { m_nCount: "uint32", m_nIsForce: "uint8", m_structNewRedBag: redPacket },
  },
  [NetConst.CL_RED_BAG_CREATE]: { reply: { m_structRedBag: [redPacket] } },
  [NetConst.CL_RED_BAG_NOTICE]: { reply: { m_strNotice: "string" } },
  [NetConst.GW_CLIENT_BULLION_CLEAN]: {
    request: { m_nRedBagType: "uint8" },
    reply: { m_vecRedBag: [redPacket] },
  },
  [NetConst.GW_CLIENT_BULLION_FLUSH]: { request: {}, reply: { m_vecRedBag: [redPacket] } },
  [NetConst.GW_CLIENT_BULLION_SYSTEM_NOTICE]: {
    request: { m_nNoticeCount: "uint32" },
    reply: { m_vecNotices: ["string"] },
  },
  [NetConst.GW_CLIENT_BULLION_GET]: {
    request: { m_nRedBagId: "uint64", m_nIsForce: "uint8" },
    reply: { m_nCount: "uint32", m_nIsForce: "uint8", m_nIsUpdate: "uint8", m_structNewRedBag: redPacket },
  },
  [NetConst.GW_CLIENT_BULLION_EXCHANGE]: { request: { m_nId: "uint32" } },
  [NetConst.CL_BULLION_CREATE]: { reply: { m_structRedBag: [redPacket] } },
  [NetConst.CL_BULLION_NOTICE]: { reply: { m_strNotice: "string" } },

  [NetConst.GW_CLIENT_SMALL_CLAIM]: { request: { kind: "uint8", value: "int32" } },
} satisfies Record<string, OlderMessage>;

/**
 * Built once, while the module loads, from the complete object above. It therefore has to stay
 * below `olderMessages`: a `const` cannot be read before its own line has run. A new entry in
 * `olderMessages` is passed along without a change here. The property name is the name under which
 * the result is exported, so code that looks the resource up by `netProtoConfig_json` depends on
 * its spelling.
 */
export const resources = { netProtoConfig_json: fieldListFile(olderMessages) };
