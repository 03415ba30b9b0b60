/*
 * Lists the lessons about features as data, most of them opened by a spoken line, followed by the
 * way to a window and a saved step. When chain makes rows of them, the condition becomes the
 * beginCondition of the first step, whose extra also gets begin: "HomeView". The group numbers
 * follow the order in this list, so a lesson inserted in the middle shifts the groups of those
 * behind it. The last step is a save point in any case; marking it with saved matters once another
 * step is added after it.
 */
import { speakers } from "./speakers.ts";
import {
  command,
  goTo,
  type Lesson,
  saved,
  say,
  tap,
  tapItemToOpen,
  tapToOpen,
  tapToUnfold,
  tapUntilClosed,
} from "./words.ts";

/**
 * The third value of a finger in the list "list2" of the bag. A path cannot express it: tap keeps
 * whatever follows the list index as a string, while this must stay a number, as must freeTens.
 * The steps therefore spread the result of tapToOpen and set the finger by hand. The finger has to
 * come after the spread, or the one computed from the path would replace it. The window to wait
 * for still comes from tapToOpen. The negative firstButton is set in the same way, since tap only
 * takes numbers from 0 upwards for list items.
 */
const supplies = 20_111;
/** The button of an item's window that has only one. */
const firstButton = -1;
/** The icon of the free ten draws. */
const freeTens = 11;

/**
 * These lessons use say and not talk, so every speaker appears on the left. Spoken lines are steps
 * too and take up ids, which limits the length of a lesson: 疯狂十连 starts at 9020 and the next
 * lesson at 9025, so it has room for five steps and uses four, 9020 to 9023. A lesson that runs
 * past the `first` of the next one would produce the same id twice, and nextguide, which refers to
 * rows by id, would become ambiguous. Check this gap before adding a line.
 */
const { suQing, owl, rivet, shield, axe } = speakers;

/**
 * Lessons about new features. They come one at a time: after each lesson, the next one waits until the player has won
 * a stage. A player who has already used a feature skips its lesson. Lessons about missing windows are left out. The
 * tutorial shows once where to claim something; the window stays open.
 */
export const later: readonly Lesson[] = [
  {
    name: "快速战斗",
    first: 9010,
    condition: { lv: 4, barrier: 5 },
    steps: [
      say(rivet, "弱的敌人不用一个个看。\n我给战场装了加速器，嘿嘿！"),
      goTo("ExplorationView", "btnBattle"),
      tapToOpen("FightReadyView", "ExplorationView", "btnBoss", "继续前进"),
      saved(
        tapToOpen(
          "FastFightChapterView",
          "FightReadyView",
          "fastFightBtn",
          "一路打过去！\n想停下，点窗外就行",
        ),
      ),
    ],
  },
  {
    name: "疯狂十连",
    first: 9020,
    condition: { barrier: 7 },
    steps: [
      say(suQing, "你的捷报传遍了全城！\n三次十连，一张合约都不用。"),
      { ...tapToOpen("Activ300", "HomeView", "", "礼物就在这里"), finger: ["listIcon4", 0, freeTens] },
      saved(tapUntilClosed("SummonIngView", "Activ300", "item1/freeBtn", "先抽第一次")),
      say(suQing, "三次里能带走一次的全部英雄。\n别急着选，后面还有更好的！"),
    ],
  },
  {
    name: "剧情任务",
    first: 9025,
    condition: { lv: 3, barrier: 9 },
    steps: [
      say(suQing, "你做过的每件事，城里都记着。\n剧情任务的奖励攒了一堆！"),
      tapToOpen("StoryMissionMainView", "HomeView", "storyBtn", "看看完成了哪些"),
      saved(
        tapUntilClosed(
          "GainitemView",
          "StoryMissionMainView",
          "taskList/0/btnReceive",
          "完成的任务，逐个领取",
        ),
      ),
    ],
  },
  {
    name: "补给箱",
    first: 9030,
    condition: { barrier: 11 },
    steps: [
      say(rivet, "背包里有个紫箱子还没拆，\n我的手都痒了！"),
      goTo("NewBagView", "btnBag"),
      tap("NewBagView", "frame/tabs/tab1", "箱子在“道具”里"),
      { ...tapToOpen("ItemTipsView", "NewBagView", ""), finger: ["list2", 0, supplies] },
      { ...tapToOpen("ItemChooseView", "ItemTipsView", ""), finger: firstButton },
      saved(
        tapUntilClosed("ItemChooseView", "ItemChooseView", "listItems", "四样只能带走一样，\n挑你最想要的"),
      ),
    ],
  },
  {
    name: "每日任务",
    first: 9040,
    condition: { lv: 2, barrier: 13 },
    steps: [
      say(rivet, "上班打卡，下班领钱。\n每日任务做一件是一件！"),
      tapItemToOpen("NewDailyTaskView", "HomeView", "listIcon5", "打开任务清单"),
      saved(tapUntilClosed("GainitemView", "NewDailyTaskView", "reciveAllBtn", "做完的，一次领齐")),
    ],
  },
  {
    name: "锻造",
    first: 9050,
    condition: { lv: 5 },
    steps: [
      say(rivet, "三把旧枪，打成一把好枪。\n来我的改造中心看看！"),
      command({ scroll: "icon4" }, { ui: "HomeView" }),
      tapToOpen("SmithyListView", "HomeView", "map/map/icon4"),
      saved(tapItemToOpen("NewSmithyView", "SmithyListView", "listItem")),
      // If the heroes already wear everything that the player has found, he has nothing to forge. Then he only gets
      // the explanation.
      tap("NewSmithyView", "levelUpBtn", "叮叮当当，马上就好", { extra: { able: 1 } }),
      say(rivet, "攒够三件一样的装备，\n随时来找我，马上打好！"),
    ],
  },
  {
    name: "邮件",
    first: 9060,
    condition: { barrier: 18 },
    steps: [
      say(suQing, "对了，邮局有你的信！\n信封鼓鼓的，像是装了礼物。"),
      tapToUnfold("HomeView", "switchListIcon5", "信箱收在“更多”里"),
      tapItemToOpen("MailMainView", "HomeView", "menu/listIcon3"),
      saved(tapUntilClosed("GainitemView", "MailMainView", "btnReciveAll", "把礼物全部收下")),
    ],
  },
  {
    name: "英雄管理",
    first: 9100,
    condition: { lv: 7 },
    steps: [
      say(suQing, "宿舍越来越热闹了！\n英雄管理处能帮上忙。"),
      command({ scroll: "icon6" }, { ui: "HomeView" }),
      tapToOpen("HeroManagementView", "HomeView", "map/map/icon6"),
      // The player himself chooses the heroes to dismiss, because he also needs spare heroes for stars.
      saved(say(suQing, "多余的英雄在这里能换徽章。\n升星也要用到他们，想好再选。")),
      tapUntilClosed("HeroManagementView", "HeroManagementView", "frame/btnClose"),
    ],
  },
  {
    name: "商店",
    first: 9300,
    condition: { lv: 7 },
    steps: [
      say(rivet, "后勤商店开门了！\n每天都有便宜货。"),
      command({ scroll: "icon5" }, { ui: "HomeView" }),
      saved(tapToOpen("ShopMainView", "HomeView", "map/map/icon5")),
    ],
  },
  {
    name: "好友",
    first: 9500,
    condition: { lv: 9 },
    steps: [
      say(suQing, "一个人守城太孤单。\n去认识几位别的指挥官吧！"),
      tapItemToOpen("NewFriendView", "HomeView", "listIcon5"),
      saved(tap("NewFriendView", "findFriendBtn", "这里有人也在找朋友")),
    ],
  },
  {
    name: "竞技场",
    first: 11_000,
    condition: { lv: 10 },
    steps: [
      say(axe, "听说有人自称全城第一？\n带我去会会他！"),
      tapToOpen("ArenaMainView", "DownView", "btnPvp"),
      saved(tapItemToOpen("ArmyFightView", "ArenaMainView", "buttonList", "就从这里开始")),
    ],
  },
  {
    name: "情报",
    first: 12_000,
    condition: { lv: 12 },
    steps: [
      say(owl, "我在酒馆听到些情报。\n闲着的英雄可以去跑一趟。"),
      goTo("ExplorationView", "btnBattle"),
      tapToOpen("TavernNewView", "ExplorationView", "btnTask", "看看有什么任务"),
      saved(tap("TavernNewView", "taskList/0/pickUpBtn", "选一个，派人出发")),
    ],
  },
  {
    name: "里程碑",
    first: 12_500,
    condition: { lv: 12 },
    steps: [
      say(suQing, "你走过的路，都刻成了里程碑。\n每一座都有奖励。"),
      tapToUnfold("HomeView", "switchListIcon5"),
      saved(tapItemToOpen("AchievementView", "HomeView", "menu/listIcon3")),
    ],
  },
  {
    name: "试炼",
    first: 13_000,
    condition: { lv: 15 },
    steps: [
      say(shield, "试炼场开了。每天两场，\n钻石和经验管够！"),
      tapToOpen("TrialView", "DownView", "btnTrial"),
      saved(say(shield, "从每日副本开始吧。\n量力而行，别逞强。")),
    ],
  },
  {
    name: "军团",
    first: 14_000,
    condition: { lv: 18 },
    steps: [
      say(axe, "独狼打不赢大仗。\n找个军团，一起扛旗！"),
      saved({ ...tapToOpen("GuildCreateView", "DownView", "btnGuild"), extra: { judge: 1 } }),
    ],
  },
];
