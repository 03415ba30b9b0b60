import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { freeDots } from "../RecruitmentService.ts";
import { SummonData } from "../SummonData.ts";

/** A kind of the career recruitment, with the data for its tab and its panel. */
export interface Career {
  title: string;
  /** The symbol on the tab. */
  icon: string;
  /** The light below the shown hero, and the picture with the possible stars. */
  bg: string;
  desc: string;
  single: SUMMON_TYPE;
  ten: SUMMON_TYPE;
  /** The currencies shown at the top. */
  resources: readonly number[];
  /** The seconds until the next free draw. Not above 0 if there is one now or never. */
  freetime(): number;
  /** The red dots of the tab and the button, for kinds with a free draw each day. */
  dots?: readonly [tab: string, button: string];
}

export const careers: readonly Career[] = [
  {
    title: "普通招募",
    icon: "ui_text_banner_putongzhaomu_png",
    bg: "ui_1_zm_dizuo_001",
    desc: "ui_text_1dao5xing_png",
    single: SUMMON_TYPE.NORMAL_1,
    ten: SUMMON_TYPE.NORMAL_10,
    resources: [MoneyType.putongheyue],
    freetime: () => SummonData.inst().GetTime1(),
    dots: ["V_CAREER_RECRUITMENT_COMMON", freeDots.COMMON],
  },
  {
    title: "高级招募",
    icon: "ui_text_banner_gaojizhaomu_png",
    bg: "ui_1_zm_dizuo_003",
    desc: "ui_text_3dao5xing_png",
    single: SUMMON_TYPE.HIGH_1,
    ten: SUMMON_TYPE.HIGH_10,
    resources: [MoneyType.DIADOM, MoneyType.gaojiheyue],
    freetime: () => SummonData.inst().GetTime2(),
    dots: ["V_CAREER_RECRUITMENT_HIGH", freeDots.HIGH],
  },
  {
    title: "友情招募",
    icon: "ui_text_banner_youqingzhaomu_png",
    bg: "ui_1_zm_dizuo_002",
    desc: "ui_text_2dao5xing_png",
    single: SUMMON_TYPE.FRIENDSHIP_1,
    ten: SUMMON_TYPE.FRIENDSHIP_10,
    resources: [MoneyType.friendvalue],
    freetime: () => 0,
  },
];
export const high = 1;
