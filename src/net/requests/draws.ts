/*
 * Sends the summons of heroes and claims the gifts around them. Both draw functions look up the
 * kind in a table, fill in the same message DRAW_C and hand the reward to the callback. They
 * differ in the table and in what the caller may choose: a camp, a hero and the currency. Just
 * before sending, each calls ignoreSecondTap.
 */
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { RewardInfo } from "#schema/Reward_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { NetConst } from "../older/NetConst.ts";
import { type Callback, event, form, oneAtATime, record } from "./forms.ts";

type Draw = readonly [drawType: DrawType, isTen: 0 | 1];

/** The draw that the server makes for each kind. */
const draws: { readonly [kind: number]: Draw | undefined } = {
  [SUMMON_TYPE.NORMAL_1]: [DrawType.ORDINARY, 0],
  [SUMMON_TYPE.NORMAL_10]: [DrawType.ORDINARY, 1],
  [SUMMON_TYPE.HIGH_1]: [DrawType.ADVANCED, 0],
  [SUMMON_TYPE.HIGH_10]: [DrawType.ADVANCED, 1],
  [SUMMON_TYPE.FRIENDSHIP_1]: [DrawType.FRIEND, 0],
  [SUMMON_TYPE.FRIENDSHIP_10]: [DrawType.FRIEND, 1],
  [SUMMON_TYPE.INTEGRAL]: [DrawType.INTEGRAL, 0],
  [SUMMON_TYPE.UNLIMIT]: [DrawType.INFINITE_DRAW, 0],
  [SUMMON_TYPE.UNLIMIT_CONFIRM]: [DrawType.INFINITE_DRAW_CONFIRM, 0],
};

/** The same for draws of a camp or a hero. The last three use the server's own numbers. */
const chosenDraws: typeof draws = {
  [SUMMON_TYPE.BRAKVANE_1]: [DrawType.CAMP, 0],
  [SUMMON_TYPE.BRAKVANE_10]: [DrawType.CAMP, 1],
  [DrawType.CONVERT]: [DrawType.CONVERT, 0],
  [DrawType.CONVERT_CONFIRM]: [DrawType.CONVERT_CONFIRM, 0],
  [DrawType.SPECIAL_HIGH_RAND]: [DrawType.SPECIAL_HIGH_RAND, 0],
};

const rewarded = form<[reward: RewardInfo]>(({ params }) => [params.RewardInfo]);

/** Whether the next draw of a kind is free. */
function isFree(kind: number): 0 | 1 {
  const { ordinaryFree, advancedFree } = MyData.DrawInfo ?? {};
  // Only the two single draws are listed, so the other kinds give undefined and thus 0. HIGH_10 is
  // never free, even while advancedFree is set.
  const free = { [SUMMON_TYPE.NORMAL_1]: ordinaryFree, [SUMMON_TYPE.HIGH_1]: advancedFree }[kind];
  return free ? 1 : 0;
}

/** For both functions, the last argument is called after a refusal, when the player has seen the notice. */
export function randomCard(
  kind: number,
  callback?: Callback<[reward: RewardInfo]>,
  owner?: unknown,
  refused?: () => void,
): void {
  const [drawType, isTen] = draws[kind] ?? [];
  // For example, HIGH_1 with a free draw gives ADVANCED, isTen 0 and isFree 1. Camp and hero are
  // filled with zeros, as this kind of draw chooses neither.
  const values = { drawType, isTen, isFree: drawType && isFree(kind), campId: 0, cardId: "0" };
  ignoreSecondTap();
  // The list of names is empty because all values are already fixed, so the callback comes first
  // in the second call.
  rewarded(code.DRAW_C, [], values)(callback, owner, refused);
}

export function GetSpecialCard(
  kind: number,
  campId: number,
  cardId: number | string,
  isDiamond: number,
  callback?: Callback<[reward: RewardInfo]>,
  owner?: unknown,
  refused?: () => void,
): void {
  // The kind may be a SUMMON_TYPE or, for the last three entries, a DrawType. A number used by
  // both would make one entry overwrite the other.
  const draw = chosenDraws[kind];
  const chosen = draw
    ? { drawType: draw[0], isTen: draw[1], isFree: 0, campId, cardId: String(cardId) }
    : { campId: 0, cardId: "0" };
  ignoreSecondTap();
  rewarded(code.DRAW_C, [], { ...chosen, isDiamond })(callback, owner, refused);
}

export const RefreshSpecialDraw = event(code.DRAW_REFRESH);
export const GetTimeAndSpaceRiftgitf = oneAtATime(record(code.GET_SPECIAL_DRAW_BOX, ["awardId"]));
/**
 * While one reward is under way, a request with another m_nType is held back too.
 */
export const getHeroActivityReward = oneAtATime(event(NetConst.GW_CLIENT_HERO_ACTIVITY_REWARD, ["m_nType"]));
