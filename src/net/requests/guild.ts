/*
 * Defines a guild's requests by binding message ids to the fields that the caller's arguments
 * fill. Requests for data are wrapped in `question`, so a reopened screen gets its own answer, and
 * changes of settings in `always`. A few handle the reply before the callback runs: lists go to a
 * service or class if it is loaded, and accepted settings go through `keep` into
 * `MyData.myUnionInfo`, which `asBefore` reads again for the next change.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import type { GuildInfo } from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { always, event, fight, question } from "./forms.ts";

// Finding and joining

export const unionList = question(
  event(code.GUILD_GET_LIST_C, [], { index: 0, num: 100 }, ({ guildInfo }) => {
    const guilds = serviceIfLoaded("GuildService");
    if (!guilds) return;
    guilds.guldList = guildInfo;
    guilds.checkApplyRed();
  }),
);
/**
 * New guilds start with `joinLv` 1; `setUnionJoinLevel` changes it later.
 */
export const createUnion = event(code.GUILD_CREATE_C, ["name", "flag", "isAutoJoin", "notice"], {
  joinLv: 1,
});
export const reqUnion = event(code.GUILD_APPLY_C, ["guildId"]);
export const quitUnion = event(code.GUILD_EXIT_C);
export const dismissUnion = event(code.GUILD_DISSOLVE_C);
export const unionRank = question(
  event(code.GUILD_INTEGRAL_RANK_C, [], {}, ({ rankInfo }) => {
    const rankings = classIfLoaded("RankServices");
    if (rankings) rankings.unionRankData = rankInfo;
  }),
);

// Members

export const getUnionMemberList = question(event(code.GUILD_MEMBER_LIST_C));
export const unionAppList = question(event(code.GUILD_APPLY_LIST_C));
export const getUnionRiZhi = question(event(code.GUILD_RECORD_LIST_C));
export const agreeReqUnion = event(code.GUILD_APPLY_OPR_C, ["playerId", "OprType"]);
/**
 * Here the caller chooses `opType`. The next two requests share the message but fix it, so their
 * second argument is already the callback.
 */
export const upJob = event(code.GUILD_MEMBER_OPR_C, ["playerId", "opType"]);
export const changeUnionLeader = event(code.GUILD_MEMBER_OPR_C, ["playerId"], { opType: 3 });
export const kick = event(code.GUILD_MEMBER_OPR_C, ["playerId"], { opType: 4 });

// Settings

export const changeUnionName = event(code.GUILD_CHANGE_NAME_C, ["name"]);
export const setUnionPublicMsg = event(code.GUILD_CHANGE_NOTICE_C, ["notice"]);

/**
 * Updates the record of the player's own guild after the server has stored a setting. If the player has left the guild
 * meanwhile, there is no record.
 */
function keep(settings: Partial<GuildInfo>): void {
  // Changes the record in place, so fields that are not in `settings` keep their values.
  if (MyData.myUnionInfo) Object.assign(MyData.myUnionInfo, settings);
}

/**
 * Stores the value that was sent, not one from the reply. The message calls it `autoJoin`, the
 * record `isAutoJoin`.
 */
export const autoJoin = always(
  event(code.GUILD_CHANGE_SET_C, ["autoJoin"], {}, (_reply, { autoJoin }) => keep({ isAutoJoin: autoJoin! })),
);

/** Has to be sent with every change of the settings, otherwise the server would turn it off. */
const asBefore = {
  // A getter, because the fixed values are copied at every request. A plain value would be read
  // once, when the module loads, and go stale.
  get autoJoin(): number {
    return MyData.myUnionInfo?.isAutoJoin ?? 0;
  },
};
export const setUnionJoinLevel = always(
  event(code.GUILD_CHANGE_SET_C, ["joinLv"], asBefore, (_reply, { joinLv }) => keep({ joinLv: joinLv! })),
);
export const changeUnionFlag = always(
  event(code.GUILD_CHANGE_SET_C, ["flag"], asBefore, (_reply, { flag }) => keep({ flag: flag! })),
);

// What a guild does together

export const unionDonate = event(code.GUILD_DONATE_C, ["type"]);
export const upUnionSkill = event(code.GUILD_SKILL_UP, ["type"]);
export const unionSkillReset = event(code.GUILD_SKILL_RESET, ["type"]);
export const getUnionFBData = question(event(code.GUILD_GET_FB_INFO_C));

// The server knows which boss is meant.
const fightBoss = fight(code.GUILD_FB_FIGHT_C);
const mopBoss = event(code.GUILD_FB_MOP);
/**
 * Drops the boss and moves the rest forward: `hitUnionBoss(4, callback, owner)` calls
 * `fightBoss(callback, owner)`.
 */
export const hitUnionBoss = (_boss: number, ...rest: Parameters<typeof fightBoss>) => fightBoss(...rest);
export const mopUnionBoss = (_boss: number, ...rest: Parameters<typeof mopBoss>) => mopBoss(...rest);
