/*
 * Defines requests that change heroes, their equipment and their weapons, and two about lineups.
 * Most use `done`, so the callback learns that the server accepted the change but gets no data.
 * Those in `oneAtATime` wait for nothing: a call is dropped while another with the same message id
 * is under way, even if it concerns another hero.
 */
import { code } from "#schema/HP_proto.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { NetConst } from "../older/NetConst.ts";
import { done, event, oneAtATime, question, quietly, record } from "./forms.ts";

// Heroes

export const cardCompose = oneAtATime(
  done(
    code.CARD_STAR_UP_C,
    ["OprCardId", "CardCostIds", "OtherCardCostSameIds", "OtherCardCostUnSameIds"],
    {},
    () => serviceIfLoaded("HeroManagementService")?.upCompseRed(),
  ),
);
export const cardDecompose = oneAtATime(done(code.CARD_RESOLVE_C, ["cardIds"]));
/**
 * The two requests differ only in the fixed `num`, so neither takes a count from its caller.
 */
export const cardUp = done(code.CARD_LV_UP_C, ["OprCardId"], { num: 1 });
export const cardUp_5 = done(code.CARD_LV_UP_C, ["OprCardId"], { num: 5 });
export const cardUpStar = oneAtATime(done(code.CARD_STEPS_UP_C, ["OprCardId"]));
export const upgradeCardMaxCount = oneAtATime(done(code.CARD_GRID_BUY_C));
/**
 * The callback gets 0, and a refusal by the server goes to the log instead of a notice.
 */
export const activeHeroId = quietly(code.CARD_AWARD_GET_C, ["cardId"]);
export const cardLock = oneAtATime(done(NetConst.GW_CLIENT_BAG_CARDLOCK, ["m_nCardIndex", "m_nIsLock"]));

// Equipment, ornaments and gems of a hero

const [wear, takeOff] = [1, 2];
/**
 * This message spells the field `Type`, the one for all equipment at once spells it `type`.
 */
export const cardWearEqu = done(code.EQUIP_NEW_OPR_C, ["EquipId", "CardId"], { Type: wear });
export const cardUnwearEqu = done(code.EQUIP_NEW_OPR_C, ["EquipId", "CardId"], { Type: takeOff });
/**
 * Shares its id with `cardOneKeyUnwearEqu`, so each of the two also blocks the other until the
 * answer.
 */
export const cardOneKeyWearEqu = oneAtATime(done(code.EQUIP_NEW_ONE_KEY_C, ["cardId"], { type: wear }));
export const cardOneKeyUnwearEqu = oneAtATime(done(code.EQUIP_NEW_ONE_KEY_C, ["cardId"], { type: takeOff }));
/**
 * Arguments that are 0 are left out, and a given `CompoundType` replaces the fixed 1: `(0, 12, 0,
 * 3)` sends `CompoundType` 1, `EquipId` 12 and `compoundNum` 3. A callback has to be the fifth
 * argument.
 */
export const cardEquCompose = oneAtATime(
  done(code.EQUIP_NEW_COMPOUND_C, ["CompoundType?", "EquipId?", "part?", "compoundNum?"], {
    CompoundType: 1,
  }),
);
export const cardLookingUp = oneAtATime(
  done(NetConst.GW_CLIENT_CARD_LOOKING_UP, ["m_nCardIndex", "m_vecLookingIndexArr", "m_vecLookingCountArr"]),
);
export const cardGemUp = oneAtATime(done(NetConst.GW_CLIENT_CARD_DEGM_UP, ["m_nCardIndex", "m_nIsLock"]));
export const cardGemStart = oneAtATime(done(NetConst.GW_CLIENT_CARD_DEGM_START, ["m_nCardIndex"]));
export const cardGemClear = oneAtATime(done(NetConst.GW_CLIENT_CARD_DEGM_CLEAR, ["m_nCardIndex"]));
export const cardGemClearYes = oneAtATime(done(NetConst.GW_CLIENT_CARD_DEGM_CLEAR_YES, ["m_nCardIndex"]));
export const cardGemReset = oneAtATime(done(NetConst.GW_CLIENT_CARD_DEGM_RESET, ["m_nCardID"]));

// God weapons

export const godWeaponReset = event(NetConst.GW_CLIENT_GODWEAPON_RESET, ["godWID"]);
export const godWeaponCoreUp = done(NetConst.GW_CLIENT_GODWEAPON_CORE_UP, ["m_nSecCoreId"]);
export const godWeaponCoreBreak = done(NetConst.Gw_CLIENT_GODWEAPON_CORE_BREAK, ["m_nCoreType"]);

export const artifactUp = done(code.ARTIFACT_UP_C, ["artifactId", "type"]);
export const artifactSkillUp = done(code.ARTIFACT_SKILL_UP_C, ["artifactId"]);
export const artifactRefineUp = done(code.ARTIFACT_REFINE_UP_C, ["artifactId"]);

// Lineups to become stronger with

export const GetStrongLineUpInfo = question(record(code.STRONG_LINE_UP_INFO));
export const LineUpStrongLineUp = record(code.LIGHT_STRONG_LINE_UP, ["id", "cardId"]);
