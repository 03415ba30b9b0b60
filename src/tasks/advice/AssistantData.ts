import { AssistantItemType } from "#declarations/assistant.ts";
import { classIfLoaded, classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { NumDataType } from "#declarations/player.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Utils } from "#shell/util/Utils.ts";
import { DailyTaskService } from "../daily/DailyTaskService.ts";

export type AssistantRow = TableRow<typeof ConfigType.secretary>;

/** A row of the assistant with its present value. Texts are shown without a change. */
export interface AssistantInfo {
  row: AssistantRow;
  value: number | string;
  max: number;
  /** The rows whose sum is the value. */
  children: readonly AssistantInfo[];
  /** Whether these rows are shown. */
  isOpen: boolean;
}

type Found = Pick<AssistantInfo, "value" | "max"> | undefined;
const none = "无";

/** The id of the shovel for the fog tower. */
const shovel = 2072;

/** The values of the rows of kind "Fun", by their ids. */
const functions: Readonly<Record<number, (row: AssistantRow) => Found>> = {
  50() {
    const max = JsonTableMgr.getList(ConfigType.heroicConfig)?.[0]?.maxTimes ?? 0;
    return { value: Math.min(MyData.user.json.heroicInfo?.times ?? 0, max), max };
  },
  90: () => ({ value: RedMgr.getTips("V_UP_GRADE") ? "有" : none, max: 0 }),
  100() {
    const soul = JsonTableMgr.getByKey(ConfigType.armysoul, MyData.user.json.armySoul?.soul);
    return { value: soul?.name ?? none, max: 0 };
  },
  140({ max }) {
    const stored: number = MyData.user.jsonExt?.mazeHoe?.count ?? 0;
    return { value: amountOf(shovel) + stored, max };
  },
  150() {
    const tasks = DailyTaskService.instance;
    return { value: tasks.getTaskFinishCountByType("taskDailyCount"), max: tasks.getDayList().length };
  },
  170() {
    const quick = classIfLoaded("ExplorationData")?.inst.GetSpeedNum();
    return quick && { value: MyData.getNumCount(NumDataType.MAIN_FB_QUICK), max: quick.freeNum };
  },
  190() {
    const guild = MyData.myUnionInfo;
    const boss = guild && JsonTableMgr.getByKey(ConfigType.guildFb, guild.guildFbId);
    if (!boss) return { value: 0, max: 1 };
    return { value: Math.floor((Number(guild.guildFbHp) / boss.hp) * 1000) / 10, max: 100 };
  },
  200: ({ max }) => ({ value: classNamed("FriendData").inst.GetBossMP(), max }),
};

const amountOf = (currency: unknown) => Number(String(MoneyService.instance.getMoneyValue(Number(currency))));

const rows = () => JsonTableMgr.getList(ConfigType.secretary) ?? [];
const isOpen = ({ openID }: AssistantRow) => OpenService.instance.checkOpen(openID);
const sum = (values: readonly unknown[]) =>
  values.reduce<number>((total, value) => total + (Number(value) || 0), 0);

/** The data of the assistant, from the table `secretary`. */
export const AssistantData = {
  /** The rows of a page whose modules are unlocked. */
  getShowInfos(page: number): AssistantInfo[] {
    return infosOf(rows().filter(({ type }) => type === page));
  },

  /** The present value of a row. Undefined if it can't be computed. */
  getAssistantInfo(row: AssistantRow): AssistantInfo | undefined {
    if (row.dataType === AssistantItemType.Child) {
      const children = infosOf(rows().filter(({ containerId }) => containerId === row.id));
      const [value, max] = [
        sum(children.map((child) => child.value)),
        sum(children.map((child) => child.max)),
      ];
      return children.length ? { row, value, max, children, isOpen: false } : undefined;
    }
    const found = finders[row.dataType]?.(row);
    return found && { row, ...found, value: limited(found), children: [], isOpen: false };
  },
};

/** Limits a value to its maximum, also before it is added to a sum. */
const limited = ({ value, max }: Pick<AssistantInfo, "value" | "max">) =>
  max && typeof value === "number" ? Math.min(value, max) : value;

const infosOf = (list: readonly AssistantRow[]) =>
  list.filter(isOpen).flatMap((row) => AssistantData.getAssistantInfo(row) ?? []);

const resource = ({ data, max }: AssistantRow): Found => ({ value: amountOf(data), max });

const finders: Partial<Record<AssistantItemType, (row: AssistantRow) => Found>> = {
  [AssistantItemType.MyData]({ data, max }) {
    const value = Utils.getObjectPropertyValue(MyData.user, String(data));
    return value === undefined || value === null ? undefined : { value: Number(value), max };
  },
  [AssistantItemType.Fun]: (row) => (functions[row.id] ?? resource)(row),
  [AssistantItemType.ResourceType]: resource,
};
