import { speakers } from "./speakers.ts";
import {
  command,
  goTo,
  type Lesson,
  saved,
  say,
  talk,
  tap,
  tapToOpen,
  tapUntil,
  tapUntilClosed,
  untilClosed,
} from "./words.ts";

const { suQing, owl, rivet, shield } = speakers;

const drawPanel = "viewStack/listContent/1";
const supplies = 20_111;
/** The only button of an item's window. */
const firstButton = -1;

/**
 * From the first recruitment to the end of the early part: each lesson ends with a gain. The fourth step of each is saved at
 * the latest, so that whoever is interrupted again and again gets on all the same.
 */
export const firstSteps: readonly Lesson[] = [
  {
    name: "招募",
    first: 900,
    steps: [
      say(suQing, "守住这座城，需要更多伙伴。\n招募处备好了一次免费招募！"),
      command({ scroll: "icon1" }, { ui: "HomeView" }),
      tapToOpen("RecruitmentMainView", "HomeView", "map/map/icon1", "去招募处看看"),
      saved(tapToOpen("SummonIngView", "RecruitmentMainView", `${drawPanel}/btnSingle`, "免费招募一位英雄")),
      tapUntilClosed("SummonIngView", "SummonIngView", "surebtn"),
      tapToOpen(
        "SummonIngView",
        "RecruitmentMainView",
        `${drawPanel}/btnMultipy`,
        "手里正好有十张合约，\n一次全用上！",
      ),
      tapUntilClosed("SummonIngView", "SummonIngView", "surebtn"),
      tapUntilClosed("RecruitmentMainView", "RecruitmentMainView", "frame/btnClose", "带新伙伴回城"),
      say(owl, "城外还有怪物在游荡。\n人手够了，我们出发吧。"),
    ],
  },
  {
    name: "第一关",
    first: 1000,
    steps: [
      goTo("ExplorationView", "btnBattle", "去城外探索"),
      tapToOpen("FightReadyView", "ExplorationView", "btnBoss", "挑战第一关"),
      tap("FightReadyView", "choice/btnQuick", "让最强的六人上阵"),
      saved(tapUntilClosed("FightView", "FightReadyView", "btnBattle", "开战！")),
      tapUntilClosed("GainitemView", "ExplorationView", "arwardBar", "首次通关有奖励，快收下"),
    ],
  },
  {
    name: "挂机收益",
    first: 1200,
    steps: [
      say(suQing, "英雄们巡逻时也在赚钱，\n你不在线，他们也不偷懒。"),
      goTo("ExplorationView", "btnBattle"),
      saved(tapUntilClosed("HookGainitemView", "ExplorationView", "boxbtn", "收下这段时间的收益")),
      tapToOpen("SpeedExplorationView", "ExplorationView", "btnQuick", "着急变强？\n每天都能快速探索"),
      tapUntilClosed("HookGainitemView", "SpeedExplorationView", "btnQuick", "两小时的收益，立刻到手"),
      tapUntilClosed("SpeedExplorationView", "SpeedExplorationView", "frame/btnClose"),
    ],
  },
  {
    name: "升级",
    first: 1300,
    steps: [
      say(owl, "这么多经验，分我一点？\n让我变强，前线就交给我。"),
      goTo("NewHeroBagView", "btnHero"),
      tapToOpen("NewHeroDetailView", "NewHeroBagView", "heroList/0", "选中最强的英雄"),
      saved(tapUntil("gameEvent://heroLvUp", "NewHeroDetailView", "viewStack/btnUpLevel", "一次升五级")),
      tapUntil("gameEvent://heroLvUp", "NewHeroDetailView", "viewStack/btnUpLevel", "再来一次！"),
      {
        ...tapUntil("gameEvent://heroLvUp", "NewHeroDetailView", "viewStack/btnUpLevel", "战力涨得真快"),
        id: 1305,
      },
      tap("NewHeroDetailView", "btnEquipAll", "捡到的装备，也一起穿上"),
      tapUntilClosed("NewHeroDetailView", "NewHeroDetailView", "frame/btnClose"),
    ],
  },
  {
    name: "布阵",
    first: 1800,
    steps: [
      talk(
        [suQing, "侦察兵说，下一关的敌人\n专打我们的后排！"],
        [shield, "那就让皮厚的站前面，\n后排交给他们保护。"],
      ),
      goTo("ExplorationView", "btnBattle"),
      tapToOpen("FightReadyView", "ExplorationView", "btnBoss", "看看我们的阵型"),
      saved({
        ...command({ switchHero: 1 }, { id: 1806, ui: "FightReadyView", fingerFather: ["board"], isSkip: 2 }),
        nextCondition: ["gameEvent://fightReadyDraged"],
        extra: { location1: 4, location2: 1 },
        content: [[1, "0", "0", "按住一位英雄，拖过去，\n两人就会换位"]],
      }),
      {
        ...tapUntilClosed("FightView", "FightReadyView", "btnBattle", "阵型就绪，出击！"),
        extra: { jump: "FightView" },
      },
    ],
  },
  {
    name: "快速战斗",
    first: 2000,
    steps: [
      say(rivet, "弱的敌人不用一个个看。\n我给战场装了加速器，嘿嘿！"),
      goTo("ExplorationView", "btnBattle"),
      tapToOpen("FightReadyView", "ExplorationView", "btnBoss", "继续前进"),
      saved(
        tapUntilClosed(
          "FastFightChapterView",
          "FightReadyView",
          "fastFightBtn",
          "一路打过去！\n想停下，点窗外就行",
        ),
      ),
    ],
  },
  {
    name: "补给箱",
    first: 2200,
    steps: [
      say(rivet, "背包里有个紫箱子还没拆，\n我的手都痒了！"),
      goTo("NewBagView", "btnBag"),
      tap("NewBagView", "frame/tabs/tab1", "箱子在「道具」里"),
      saved({ ...tapToOpen("ItemTipsView", "NewBagView", ""), finger: ["list2", 0, supplies] }),
      { ...tapToOpen("ItemChooseView", "ItemTipsView", "", "打开它！"), finger: firstButton },
      saved(
        tapUntilClosed("ItemChooseView", "ItemChooseView", "listItems", "四样只能带走一样，\n挑你最想要的"),
      ),
    ],
  },
  {
    name: "剧情任务",
    first: 3000,
    steps: [
      say(suQing, "你做过的每件事，城里都记着。\n剧情任务的奖励攒了一堆！"),
      goTo("HomeView", "btnBase"),
      tapToOpen("StoryMissionMainView", "HomeView", "storyBtn", "看看完成了哪些"),
      saved(
        tapUntilClosed(
          "GainitemView",
          "StoryMissionMainView",
          "taskList/0/btnReceive",
          "完成的任务，逐个领取",
        ),
      ),
      tapUntilClosed("GainitemView", "StoryMissionMainView", "taskList/0/btnReceive"),
      tapUntilClosed("GainitemView", "StoryMissionMainView", "taskList/0/btnReceive"),
      tapUntilClosed("StoryMissionMainView", "StoryMissionMainView", "frame/btnClose"),
    ],
  },
  {
    name: "每日任务",
    first: 4000,
    steps: [
      say(rivet, "上班打卡，下班领钱。\n每日任务做一件是一件！"),
      goTo("HomeView", "btnBase"),
      tapToOpen("NewDailyTaskView", "HomeView", "listIcon5/1", "打开任务清单"),
      saved(tapUntilClosed("GainitemView", "NewDailyTaskView", "reciveAllBtn", "做完的，一次领齐")),
      tap("NewDailyTaskView", "dailyTaskList/0", "活跃度够了，宝箱也归你"),
      tapUntilClosed("NewDailyTaskView", "NewDailyTaskView", "frame/btnClose"),
    ],
  },
  {
    name: "邮件",
    first: 4200,
    steps: [
      say(suQing, "对了，邮局有你的信！\n信封鼓鼓的，像是装了礼物。"),
      goTo("HomeView", "btnBase"),
      tap("HomeView", "switchListIcon5", "信箱收在「更多」里"),
      tapToOpen("MailMainView", "HomeView", "menu/listIcon3/1"),
      saved(tapUntilClosed("GainitemView", "MailMainView", "btnReciveAll", "把礼物全部收下")),
      tapUntilClosed("MailMainView", "MailMainView", "frame/btnClose"),
      tap("HomeView", "switchListIcon5", "把「更多」收起来"),
    ],
  },
  {
    name: "启程",
    first: 8998,
    steps: [
      say(suQing, "指挥官，最难的一天过去了。\n全城凑了份礼物，别嫌少！"),
      command({ open: "FirstFreeVipRewardView" }, untilClosed("FirstFreeVipRewardView")),
      {
        ...talk(
          [suQing, "这些荣耀之星先收好，\n十级以后就能点亮。"],
          [owl, "往哪走，你说了算。\n我们都跟着你。"],
        ),
        extra: { check: ["vip,1"] },
      },
    ],
  },
];
