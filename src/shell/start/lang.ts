import { ConfigType } from "#declarations/ConfigType.ts";
import { logger } from "#shell/util/log.ts";
import { i18n } from "./i18n.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";

/** A text of the game by its id, with its arguments. For an unknown id, it is empty and a warning is logged. */
export function lang(id: number | string, ...args: unknown[]): string {
  const row = JsonTableMgr.getByKey(ConfigType.languageConfig, id);
  if (row) return i18n(row.language, ...args);
  logger.warn(`语言错误：${id}`);
  return "";
}

export const LanguageUtils = { getLanguage: lang };
