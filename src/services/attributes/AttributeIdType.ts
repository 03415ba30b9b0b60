/*
 * Turns an attribute's number into its display name and tells whether its value is a percentage.
 * Both answers come from the attribute table first; a few numbers without a row are handled in
 * code, and the remaining names come from the language texts. Hero attributes have a separate list
 * of short names that does not touch the tables. Nothing is cached here, so the tables must be
 * loaded before the lookups are called.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";

/** The numbers of the attributes, their names, and which of them are percentages. */
export class AttributeIdType {
  static readonly ATK = 1;
  static readonly HP = 2;
  static readonly DEF = 3;
  static readonly SPEED = 4;
  static readonly CRIT_R = 5;
  static readonly CRIT_SUB_R = 6;
  static readonly AC_R = 7;
  static readonly BLOCK_R = 8;
  static readonly AB_R = 9;
  static readonly BKB = 10;
  static readonly ATK_R = 11;
  static readonly HP_R = 12;
  static readonly DEF_P = 13;
  static readonly SPEED_P = 14;
  static readonly PURE_R = 15;
  static readonly DEF_SUB_R = 16;
  static readonly SKILL_ADD_R = 17;
  static readonly CRIT_ADD_R = 18;
  static readonly PVP_HURT = 19;
  static readonly PVP_HURT_LESS = 20;
  static readonly DIF_HURT_LESS = 21;
  static readonly HURT_JOB1 = 31;
  static readonly HURT_JOB2 = 32;
  static readonly HURT_JOB3 = 33;
  static readonly HURT_JOB4 = 34;
  static readonly HURT_JOB5 = 35;
  static readonly START_POWER = 36;
  static readonly TEAM_ATK = 1001;
  static readonly TEAM_HP = 1002;
  static readonly SOUL_ATTR = 1003;
  static readonly BLOOD_STRENGTH_RATE = 3001;
  static readonly BLOOD_ATTRS_UP = 3002;
  /**
   * The next two numbers get special treatment in the lookups below, because the general rule for
   * texts does not fit them.
   */
  static readonly LEVEL = 10001;
  static readonly ATTR_ADD = 10002;

  /**
   * A row in the table wins over everything else. Without one, the text number is 1100 plus the
   * id, so 77 uses text 1177. The two special ids must be tested before that, or 10001 would ask
   * for text 11101.
   */
  static getAttrNameById(id: number): string {
    const row = JsonTableMgr.getByKey(ConfigType.attrType, id);
    if (row) return row.name;
    if (id === this.LEVEL) return lang(657);
    if (id === this.ATTR_ADD) return lang(658);
    return lang(1100 + id);
  }

  /** The short name of a hero's attribute; empty for other attributes. */
  static getAttrNameById2(id: number): string {
    return heroNames[id] ?? "";
  }

  /** Adds spaces to a name of two or three characters, so that it is as wide as four. */
  static fixAttrName(name: string): string {
    // Existing spaces are removed first, so a name that is already spaced gets the same result
    // again. Names of other lengths have no gap and are joined unchanged.
    const characters = [...name.replace(/\s/g, "")];
    return characters.join(gaps[characters.length] ?? "");
  }

  /** The rows of the table by the attribute's number. */
  static getAttrCfgCache() {
    const rows = JsonTableMgr.getList(ConfigType.attrType) ?? [];
    // If an id occurs in several rows, the last one is kept. Each call builds a new object.
    return Object.fromEntries(rows.map((row) => [row.id, row]));
  }

  static isPercentAttr(id: number): boolean {
    // An id without a row counts as a plain value, except `ATTR_ADD`, which is a percentage
    // whatever the table contains.
    return id === this.ATTR_ADD || JsonTableMgr.getByKey(ConfigType.attrType, id)?.if_ratio === 1;
  }

  /** Attributes of medals have no icon. */
  static getAttrIcon(_id: number): string {
    return "";
  }
}

/**
 * The key is the number of characters, and the gap goes between each two of them: seven spaces
 * once for two characters, two spaces twice for three.
 */
const gaps: Record<number, string> = { 2: " ".repeat(7), 3: " ".repeat(2) };

const heroNames: Record<number, string> = {
  201: "攻击",
  202: "血量",
  203: "防御",
  204: "速度",
  211: "命中",
  212: "闪躲",
  213: "暴击率",
  214: "暴伤",
  215: "控制",
  216: "抗控",
  217: "伤害加成",
  218: "免伤",
  219: "治疗",
  220: "受疗",
  221: "物伤",
  222: "法伤",
  223: "物免",
  224: "法免",
  225: "抗暴",
  227: "破防",
};

register("AttributeIdType", AttributeIdType);
declare module "#declarations/classes.ts" {
  interface Classes {
    AttributeIdType: typeof AttributeIdType;
  }
}
