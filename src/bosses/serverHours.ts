/*
 * Describes the activities that several servers share: their hours, their present state and
 * whether they are on. Callers pick a function from `hoursOf` by icon id and call it for a fresh
 * result, since the states depend on the time and on the services.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { config, CrossBossService, Phase } from "./crossBoss/CrossBossService.ts";
import { inWords, SkyWarHour } from "./skyWar/SkyWarHour.ts";

/** The times of an activity, and its present state. */
interface Hours {
  when: string;
  now: string;
  isOn: boolean;
}

/**
 * The first five characters keep hours and minutes, as "20:30" from "20:30:00".
 */
const clock = (seconds: number) => DateFormats.getFormatBySecond(seconds).slice(0, 5);
const between = (from: number, to: number) => `${clock(from)}-${clock(to)}`;

function ofSkyWar(): Hours {
  const { hours, timeLeft, isOver } = SkyWarHour.instance;
  // A negative `timeLeft` means that the war is running, and its absolute value is the time until
  // the end.
  const isOn = timeLeft < 0;
  const left = inWords(Math.abs(timeLeft));
  const waiting = isOver ? "今晚已结束" : `还有${left}开战`;
  return { when: `每晚 ${between(...hours)}`, now: isOn ? `交战中，还有${left}` : waiting, isOn };
}

const weekDays = ["一", "二", "三", "四", "五", "六", "日"];
/**
 * Needs hours, minutes and seconds: [20, 30, 0] becomes 1230 and then 73800.
 */
const secondsOf = (time: readonly number[]) => time.reduce((sum, part) => 60 * sum + part, 0);

function ofCrossBoss(): Hours {
  const { battleId, openTimes, offTimes } = config();
  // Index 0 is Monday, and a day with a 0 is left out.
  const days = weekDays.filter((_, index) => battleId[index]).join("、");
  const boss = CrossBossService.instance;
  const phase = boss.getCrossBossStatus();
  const states = {
    [Phase.none]: "今日休战",
    [Phase.signUp]: boss.isSignUp ? "已报名" : "报名中",
    [Phase.battle]: boss.isOpen ? "交战中" : "已停止报名",
    [Phase.over]: "今晚已结束",
  };
  const when = `周${days} ${between(secondsOf(openTimes), secondsOf(offTimes))}`;
  // Between the end of sign-up and the first round, the phase is already `battle` but `isOn` is
  // false.
  return { when, now: states[phase], isOn: phase === Phase.signUp || boss.isOpen };
}

/** The name of the present phase is taken from its icon, like "军团战-备战". */
function ofGuildWar(): Hours {
  const phase = classIfLoaded("GuildWarData")?.getGuildActiveId() ?? 0;
  const [, name = "休战"] = JsonTableMgr.getByKey(ConfigType.iconInfo, phase)?.name.split("-") ?? [];
  return { when: "隔周周六 09:00-22:00", now: `${name}中`, isOn: phase === 602 };
}

/** The keys are the icons in the list of activities that several servers share. */
export const hoursOf: Readonly<Record<number, () => Hours>> = {
  701: ofGuildWar,
  702: () => ({ when: "全天开放", now: "随时可争夺", isOn: true }),
  703: ofCrossBoss,
  704: ofSkyWar,
};
