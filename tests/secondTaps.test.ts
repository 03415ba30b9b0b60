/*
 * Gives `costOnce` one account and a long list of cases, each naming a request, the window to open
 * for it and the controls to tap. Windows and controls are written as expressions in text form,
 * and the small helpers below build those that several cases share or that follow a pattern.
 * Before the cases, `prepare` talks to the server directly through `player.ask`, to reach states
 * that would take many taps. All cases use the same account, so some depend on what earlier ones
 * have bought, created or started.
 */
import { teacherTal } from "#assets/tables/teacherTal.ts";
import { FogTowerType } from "#declarations/boards.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { TestClient } from "./TestClient.ts";
import { HP_proto } from "#schema/schema.ts";
import { costOnce, inTab, onPage } from "./costOnce.ts";

/**
 * Requests to the server are identified either by this table or by `NetConst`; `player.ask` takes
 * both.
 */
const { code } = HP_proto;

/**
 * Returns the middle of a case, to be spread after the request's name: the window to open, then
 * the first tap. `quick(40102, 1)` gives `["ItemQuickTipsView", 40102, 1]` as text and a tap on
 * `window.btn`. A case can add further taps behind it, as the one with `ConfirmView` does.
 */
const quick = (item: number, type: number) =>
  [`["ItemQuickTipsView", ${item}, ${type}]`, ["ItemQuickTipsView", "window.btn"]] as const;
/**
 * The result is source text and not an array: `recruitment(2)` is `["RecruitmentMainView", 2]`.
 * This is also why window names without arguments carry a second pair of quotes inside the
 * backticks.
 */
const recruitment = (page: number) => `["RecruitmentMainView", ${page}]`;
/**
 * Two cases begin this way. The first ends with the draw itself, and the second goes on to accept
 * the result and confirm it.
 */
const unlimited = [
  `"FreeThreeHundredRecruitView"`,
  ["FreeThreeHundredRecruitView", "window.drawBtn"],
] as const;
/**
 * This window takes an object as its argument, where others take plain numbers. `instructor(2)`
 * gives `["TeacherMainView", { teacherID: 2 }]`.
 */
const instructor = (id: number) => `["TeacherMainView", { teacherID: ${id} }]`;
/**
 * Used for buying the fund and then for its reward. The reward case offers its control only once
 * `buyBtn.visible` is false, so it relies on the purchase before it.
 */
const levelFund = `["ActivitySuperDisCountView", 6]`;
/**
 * The same button serves two requests. Tapped alone it belongs to `ARTIFACT_UP_C`; after a tap on
 * `refineBtn` it belongs to `ARTIFACT_REFINE_UP_C`.
 */
const superWeapon = ["NewGodWeaponView", "window.levelUpBtn"] as const;
/**
 * The `?.` steps give undefined instead of an exception while the list has no first cell. This
 * reward is taken singly, before the case that collects the rest with `getAllBtn`.
 */
const passGift = "window.rewardList.cellAt(0)?.child('basicItem')?.child('lg')";
/**
 * The number is a place in the list and not the id of a task. `tavernButton(4, "refreshBtn")`
 * gives `window.taskList.cellAt(4)?.child("refreshBtn")`. The task in row 0 is sent off in one
 * case and its reward is received in a later one, so those two must stay in this order.
 */
const tavernButton = (task: number, name: string) => `window.taskList.cellAt(${task})?.child("${name}")`;
/**
 * The control has to be a full expression that starts at `window`, unlike the one for `inTower`.
 */
const dungeon = (tab: number, control: string) => ["Heavenstage", inTab(tab, control)] as const;
/**
 * The control is given relative to the view shown in the tab: `bookList` becomes
 * `window.views.shown.bookList`. Starting it with `window` would give a broken path.
 */
const inTower = (tab: number, control: string) =>
  ["FogTowerMainView", inTab(tab, `window.views.shown.${control}`)] as const;
/**
 * Finds the button by its name inside the tips, so its position among the other buttons does not
 * matter.
 */
const tipsButton = (name: string) =>
  ["BloodEquipTipsView", `window.listContent.child("ItemTipsButtonRender")?.child("${name}")`] as const;

/**
 * Finishes the first stage of the first instructor. This gives points for medals, and the next instructor needs two
 * lessons.
 */
async function study(player: TestClient): Promise<void> {
  // Talents and lesson counts come from the table's first row, so the preparation follows changes
  // to the table.
  const { talentID, expmax } = teacherTal.rows[0]!;
  // Lessons go out one after the other, each waiting for its answer. A count of zero sends
  // nothing.
  const lessons = async (m_nInstructorId: number, count: number) => {
    for (let lesson = 0; lesson < count; lesson++)
      await player.ask(NetConst.GW_CLIENT_INSTRUCTOR_TALENT_STUDY, { m_nInstructorId });
  };
  // The instructor is fixed to the first one. Only type 0 is called with a talent; the other calls
  // leave the id at 0.
  const goOn = (m_nType: number, m_nTalentId = 0) =>
    player.ask(NetConst.GW_CLIENT_INSTRUCTOR_TALENT_UP, { m_nType, m_nTalentId, m_nInstructorId: 1 });
  // A talent gets its full number of lessons before it is raised, and the next talent starts only
  // after that.
  for (const talent of talentID) {
    await lessons(1, expmax[1]!);
    await goOn(0, talent);
  }
  // These two steps concern no single talent, so they wait until the loop has raised all of them.
  await goOn(1);
  await goOn(2);
  // One lesson is left out on purpose. With a count of 2, one is taken here and the other by the
  // tap on `btnLearn`, after which the case for `GW_CLIENT_INSTRUCTOR_TALENT_UP` can follow.
  // Taking all of them here would leave nothing for that tap.
  await lessons(2, expmax[1]! - 1);
}

/** Fights in the arena until the first box can be opened. */
async function fightForABox(player: TestClient): Promise<void> {
  await player.ask(code.SEE_ARENA_INFO_C, {});
  for (let challenge = 0; challenge < 10; challenge++) {
    // The list is asked for again in each round, because a fight can change the ranks. The rank
    // and the player sent below then belong to the current list.
    const { Defender } = await player.ask(code.ARENA_DEFENDER_LIST_C, { PlayerId: 0 });
    // An empty list would make this line throw and stop the preparation.
    const { Rank, PlayerId } = Defender[0]!;
    await player.ask(code.CHALLENGE_DEFENDER_C, { DefendeRank: Rank, MonsterId: 0, DefPlayerId: PlayerId });
  }
}

/** Wins the first fight on a planet, so that skills are offered. */
async function winAPlanet(player: TestClient): Promise<void> {
  // The heroes come from a message that the server sends by itself, so it must have arrived by
  // now; otherwise this line throws.
  const heroes = player.pushed(code.CARD_INFO_SYNC_S)!.CardInfos.map(({ Id }) => Id);
  // Fills seven places from the end of the list, with "0" for those left over. Five heroes a, b,
  // c, d, e give `e,d,c,b,a,0,0`.
  const lineup = Array.from({ length: 7 }, (_, place) => heroes.at(-1 - place) ?? "0");
  // The lineup is stored first, so that it is in place when the event is asked for.
  await player.ask(code.SET_SETTING_C, { key: "1000_203", value: lineup.join() });
  await player.ask(code.PLANES_GET_EVENT_C, { index: 0, objId: "0" });
}

/** Digs up most of a floor of the fog tower, which is enough for the first reward of its season. */
async function digForAReward(player: TestClient): Promise<void> {
  // The operation stays the same for all requests; only the position changes.
  const m_nOpt = FogTowerType.DIG;
  // Starts at 1, so the cell at `1,1` is left out, and 71 cells are tried.
  for (let cell = 1; cell < 72; cell++) {
    // Turns the running number into a column from 1 to 12 and a row from 1 to 6: cell 1 is `2,1`,
    // cell 12 is `1,2` and cell 71 is `12,6`.
    const m_strPos = `${(cell % 12) + 1},${Math.floor(cell / 12) + 1}`;
    // A refused cell is passed over, so that one refusal does not end the digging. If too many are
    // refused, this shows only later, when the reward cannot be claimed.
    await player.ask(NetConst.GW_CLIENT_MAZE_OPT, { m_nOpt, m_strPos, m_nData: 0 }).catch(() => {});
  }
}

// Keep the order when adding cases: the guild is created before its donations, skills and new
// name, and a level fund is bought before it pays. In a control, `a && b` yields `b` only once `a`
// holds, which keeps a tap from coming too early. A pair such as `((window.nametxt.text = "双击"),
// window.btnConfirm)` first fills in the text and then yields the button.
costOnce(
  {
    account: "buyer",
    words: [
      "vip_3",
      "age_3",
      "weapons_5",
      "add_70000_5_6",
      "add_30000_20023_900",
      "addCard_10505_1_1_5",
      "add_10000_1015_9000",
      "tokens_6",
    ],
    // These steps run one after the other on the same player, and a failure in one keeps the
    // following ones from starting.
    async prepare(player) {
      // Provides the points for the medal of the first instructor, and the second instructor with
      // one lesson to go.
      await study(player);
      // Needed for the box in `GET_ARENA_NUM_AWARD_C`.
      await fightForABox(player);
      // Without a won fight, `PLANES_CHOOSE_SKILL_C` would have no skill to tap.
      await winAPlanet(player);
      // Needed for the first entry of `rewardList`, which is claimed in tab 2 of the fog tower.
      await digForAReward(player);
    },
  },
  [
    // Things
    ["EQUIP_NEW_SELL_C", ...quick(40102, 1)],
    ["ITEM_USE_C", ...quick(110101, 2)],
    ["GW_CLIENT_LOOKING_DECOMPOSE", ...quick(101001, 5), ["ConfirmView", "window.btnConfirm"]],
    [
      "EQUIP_NEW_COMPOUND_C",
      `"SmithyListView"`,
      ["SmithyListView", "window.listItem.cellAt(0)"],
      ["NewSmithyView", "window.levelUpBtn"],
    ],
    [
      "RUNE_RECAST_C",
      `"NewBagView"`,
      ["NewBagView", inTab(2, "window.list2.data?.[0]?.defId && window.list2.cellAt(0)")],
      ["MedalDetailView", "window.btnRemake"],
      ["MedalRemakeView", "window.btnRemake"],
    ],
    [
      "RUNE_COMPOUND_C",
      `"SmithyRefineView"`,
      ["SmithyRefineView", "window.allRefineBtn"],
      ["SmithyRefineView", "window.refineBtn"],
    ],
    // The player
    [
      "RENAME_C",
      `"NameChangeView"`,
      ["NameChangeView", `((window.nametxt.text = "双击"), window.btnConfirm)`],
    ],
    [
      "MAIL_GET_C",
      `"MailMainView"`,
      ["MailMainView", "window.listMailList.cellAt(0)"],
      ["MailDetailView", "window.btnRecive"],
    ],
    ["MAIL_GET_C", `"MailMainView"`, ["MailMainView", "window.btnReciveAll"]],
    ["MAIN_FB_ON_HOOK_C", `"ExplorationView"`, ["ExplorationView", "window.boxbtn"]],
    ["MAIN_FB_QUICK_C", `"SpeedExplorationView"`, ["SpeedExplorationView", "window.btnQuick"]],
    ["SHOP_C", `"BuyMoneyView"`, ["BuyMoneyView", "window.offers.cellAt(1)?.child('buyBtn')"]],
    // Dice
    ["TREASURE_HUNT_BUY_DICE", `"FindTreasureBuyDiceView"`, ["FindTreasureBuyDiceView", "window.buyBtn"]],
    ["TREASURE_HUNT_DICE", `"FindTreasureView"`, ["FindTreasureView", "window.btnDice"]],
    // Purchases
    [
      "SUPER_GIFTS_WEEK_REWARD_C",
      `["ActivitySuperDisCountView", 19]`,
      ["ActivitySuperDisCountView", "window.viewStack.page?.itemList.cellAt(0)?.child('freeBtn')"],
    ],
    ["SHOP_ORDER_C", levelFund, onPage("ActivitySuperDisCountView", "buyBtn")],
    [
      "GROWN_FUND_REWARD_C",
      levelFund,
      onPage(
        "ActivitySuperDisCountView",
        "buyBtn.visible === false && window.viewStack.page.itemList.cellAt(0)?.child('reciveBtn')",
      ),
    ],
    [
      "BUY_RECHARGE_RIGHT",
      `["RechargeView", 0]`,
      ["RechargeView", "window.rightList.cellAt(2)?.child('barsBtn')"],
    ],
    ["GET_FREE_VIP_UP", `"FreeVipDevelopView"`, ["FreeVipDevelopView", "window.btnUp"]],
    ["BUY_VIP_AWARD_C", `["RechargeView", 1]`, ["RechargeView", "window.privileges.ui.giftBtn"]],
    [
      "SHOP_C",
      `["ShopMainView", 1]`,
      ["ShopMainView", "window.guildShopList.cellAt(0)?.child('item1')?.child('saleBtn')"],
      ["ShopBuyTipView", "window.buyBtn"],
    ],
    ["SHOP_C", `["ShopMainView", 4]`, ["ShopMainView", "window.freeUpdateBtn"]],
    ["SHOP_BUY_ITEMS", `["ShopBuyTipView", 20006, 999, 0]`, ["ShopBuyTipView", "window.buyBtn"]],
    [
      "GW_CLIENT_MIRAGE_BUY_INNER_ITEM",
      `["SpaceUseView", 1]`,
      ["SpaceUseView", "window.buyBtn"],
      ["ShopBuyTipView", "window.buyBtn"],
    ],
    ["GET_PASS_AWARD", `"WarBreakMainView"`, ["WarBreakMainView", passGift]],
    [
      "PASS_LV_UP",
      `"WarBreakMainView"`,
      ["WarBreakMainView", "window.buyBtn"],
      ["WarBreakBuyLevelView", "window.buyBtn"],
    ],
    ["BUY_WAR_BREAK", `["WarBreakUnlockView", 0]`, ["WarBreakUnlockView", "window.buyBtn"]],
    ["GET_PASS_AWARD", `"WarBreakMainView"`, ["WarBreakMainView", "window.getAllBtn"]],
    // Tasks
    [
      "TASK_GET_AWARD_C",
      `["NewDailyTaskView", 0]`,
      ["NewDailyTaskView", "window.totalList.cellAt(0)?.child('reciveBtn')"],
    ],
    ["TASK_GET_AWARD_ONE_KEY", `["NewDailyTaskView", 2]`, ["NewDailyTaskView", "window.reciveAllBtn"]],
    [
      "GET_MILESTONE_AWARD",
      `"AchievementView"`,
      ["AchievementView", "window.typeList.cellAt(2)"],
      ["AchievementView", "window.detailList.cellAt(0)?.child('openBtn')"],
      ["AchievementView", "window.detailList.cellAt(0)?.child('taskList')?.cellAt(0)?.child('reciveBtn')"],
    ],
    [
      "LIGHT_STRONG_LINE_UP",
      `"BeStrongView"`,
      ["BeStrongView", "window.campList.cellAt(0)?.child('frontList')?.cellAt(0)"],
    ],
    ["GW_CLIENT_SMALL_CLAIM", `"AssistantView"`, ["AssistantView", "window.chestTouch"]],
    // The guild
    [
      "GUILD_CREATE_C",
      `"GuildCreateView"`,
      ["GuildCreateView", "window.foundingTab"],
      ["GuildCreateView", `((window.inputGuildName.text = "双击"), window.btnCreate)`],
    ],
    [
      "GUILD_DONATE_C",
      `"GuildDonateView"`,
      ["GuildDonateView", "window.donateList.cellAt(2)?.child('btnBuy')"],
    ],
    ["ACTIVE_UP", `"GuildLobbyView"`, ["GuildLobbyView", "window.activityPage.activity.btnLQ"]],
    ["GUILD_SKILL_UP", `"GuildSkillView"`, ["GuildSkillView", "window.btnUp"]],
    ["GUILD_DAY_AWARD", `"GuildLobbyView"`, ["GuildLobbyView", "window.activityPage.btnGetGZ"]],
    [
      "GUILD_CHANGE_NAME_C",
      `"GuildSetName"`,
      ["GuildSetName", `((window.nametxt.text = "两下"), window.btnConfirm)`],
    ],
    // Against players
    [
      "CHALLENGE_DEFENDER_C",
      `"ArmyFightView"`,
      ["ArmyFightView", "window.challenge.enemyList.cellAt(0)?.child('fightBtn')"],
      ["FightReadyView", "window.btnBattle"],
    ],
    ["GET_ARENA_NUM_AWARD_C", `"ArmyFightView"`, ["ArmyFightView", "window.challenge.boxList.cellAt(0)"]],
    [
      "WORSHIP_RANK_AND_GET_AWARD",
      `"ArmyFightView"`,
      ["ArmyFightView", inTab(1, "window.ranking.podium.place1.worshipBtn")],
    ],
    [
      "MINE_FIGHT_FIGHT_C",
      `["GuildManorInfoView", { mineId: 4 }]`,
      ["GuildManorInfoView", "window.countTxt.text && window.info.btnJoin"],
    ],
    ["GW_CLIENT_SOUL_PK_UPLELVL", `["ArmySoulLvUpView", 2030]`, ["ArmySoulLvUpView", "window.upBtn"]],
    [
      "GW_CLIENT_ARMYSOUL_ITEM_EXCHANGE",
      `"ArmySoulChangeView"`,
      ["ArmySoulChangeView", "window.bagList.cellAt(0)"],
      ["ArmySoulChangeView", "window.changeBtn"],
    ],
    // Expeditions
    [
      "PLANES_CHOOSE_SKILL_C",
      `"ExpeditionMainViewNew"`,
      ["ExpeditionMainViewNew", "window.buffselect.buff1.ui"],
    ],
    // The fog tower
    ["SHOP_ORDER_C", `"FogTowerBuyView"`, ["FogTowerBuyView", "window.btnBuy"]],
    ["GW_CLIENT_MAZE_OPT", `"FogTowerMainView"`, inTower(2, "rewardList.cellAt(0)?.child('getBtn')")],
    [
      "GW_CLIENT_MAZE_OPT",
      `"FogTowerMainView"`,
      inTower(3, "bookList.cellAt(0)?.child('itemList')?.cellAt(0)?.child('activeBtn')"),
    ],
    // The tavern
    [
      "TASK_VOYAGE_DISPATCH_C",
      `"TavernNewView"`,
      ["TavernNewView", tavernButton(0, "pickUpBtn")],
      ["TavernTaskView", "window.onKeyFightBtn"],
      ["TavernTaskView", "window.fightBtn"],
    ],
    ["TASK_VOYAGE_SPEED_C", `"TavernNewView"`, ["TavernNewView", tavernButton(4, "refreshBtn")]],
    ["TASK_VOYAGE_GET_REWARD_C", `"TavernNewView"`, ["TavernNewView", tavernButton(0, "receiveBtn")]],
    ["GW_CLIENT_SMALL_CLAIM", `"ContractCommissionView"`, ["ContractCommissionView", "window.itemFrame.ui"]],
    [
      "FUNCTION_GET_REWARD_C",
      `["ModuleOpenEffect", 2]`,
      ["ModuleOpenEffect", "window.trailer.getBtn.enabled && window.trailer.getBtn"],
    ],
    // Rankings
    [
      "WORSHIP_RANK_AND_GET_AWARD",
      `"NewDIfRankView"`,
      ["NewDIfRankView", "window.rankList.cellAt(0)"],
      ["NewRankWarshipView", "window.podium.place1.worshipBtn"],
    ],
    [
      "GET_FIRST_RANK_FIRST_AWARD_C",
      `"NewDIfRankView"`,
      ["NewDIfRankView", "window.rankList.cellAt(1)?.child('rewardBtn')"],
      ["KingRankRewardView", "window.rankList.cellAt(0)?.child('getBtn')"],
    ],
    // Super weapons
    ["GW_CLIENT_GODWEAPON_CORE_UP", `"CoreView"`, ["CoreView", "window.levelUpBtn"]],
    ["ARTIFACT_UP_C", `"NewGodWeaponView"`, superWeapon],
    ["ARTIFACT_REFINE_UP_C", `"NewGodWeaponView"`, ["NewGodWeaponView", "window.refineBtn"], superWeapon],
    // Instructors
    ["GW_CLIENT_VISIT_INSTRUCTOR", `["ArmyView", 1]`, ["ArmyView", "window.views.shown?.btnVisit"]],
    [
      "GW_CLIENT_INSTRUCTOR_SKILL_UP",
      instructor(1),
      ["TeacherMainView", "window.listMedal.cellAt(0)"],
      ["TeacherMedalView", "window.btnActivite"],
    ],
    ["GW_CLIENT_INSTRUCTOR_TALENT_STUDY", instructor(2), ["TeacherMainView", "window.btnLearn"]],
    ["GW_CLIENT_INSTRUCTOR_TALENT_UP", instructor(2), ["TeacherLearnView", "window.list.cellAt(0)"]],
    // Recruitment
    ["DRAW_C", recruitment(0), onPage("RecruitmentMainView", "listContent?.cellAt(1)?.child('btnMultipy')")],
    [
      "DRAW_C",
      recruitment(1),
      onPage("RecruitmentMainView", "xiandaiBtn"),
      onPage("RecruitmentMainView", "recruitBtn"),
    ],
    ["DRAW_C", recruitment(2), onPage("RecruitmentMainView", "btnSure2")],
    ["INFINITE_DRAW", ...unlimited],
    [
      "INFINITE_DRAW_CONFRIM",
      ...unlimited,
      ["SummonThreeHundredView", "window.awardBtn"],
      ["ConfirmView", "window.btnConfirm"],
    ],
    // The blood dungeon
    ["DRAW_C", `"Heavenstage"`, dungeon(1, "window.qyBtn1.data && window.qyBtn1")],
    ["DRAW_C", `"Heavenstage"`, dungeon(1, "window.qyBtn2.data && window.qyBtn2")],
    [
      "DRAW_C",
      `"Heavenstage"`,
      dungeon(1, "window.equipCom1.ui"),
      ["SelectAddRateEquipView", "window.listEquips.cellAt(0)"],
      tipsButton("but0"),
    ],
    [
      "SHOP_C",
      `"Heavenstage"`,
      dungeon(4, "window.guildShopList.cellAt(0)?.child('item1')?.child('buyBtn')"),
      ["ShopBuyTipView", "window.buyBtn"],
    ],
    // The purchase is shown a second later, above whatever is open then.
    ["SHOP_ORDER_C", `["RechargeView", 2]`, ["RechargeView", "window.rechargeList.cellAt(0)"]],
  ],
);
