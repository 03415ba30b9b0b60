import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { log } from "#shell/util/log.ts";
import { platform } from "../platform.ts";

/** Finds out in which province the player is, since each province has its own chat. Only mini-games know this. */
export async function findProvince(): Promise<void> {
  try {
    platform.userInfo = await platform.getUserInfo();
    const { province } = platform.userInfo;
    const [row] = (province && JsonTableMgr.getTypeList(ConfigType.province, "name", province)) || [];
    if (row) MyData.provinceID = Number(row.id);
  } catch (reason) {
    log("The player's province is not known:", reason);
  }
}
