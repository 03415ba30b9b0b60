import { FightTypeEnum } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

const { SKY_WAR } = FightTypeEnum;
/** Tells the lineup screen to return to the manor. */
const fromManor = 2;

/** Whether the player has set a lineup for the manor. */
export const hasLineup = (): boolean =>
  Boolean(MyData.getSetting(`${ClientSettingType.FIGHT_LINEUP}_${SKY_WAR}`));

export function arrangeLineup(): void {
  const formation = JsonTableMgr.getList(ConfigType.formation)?.find(({ jump }) => jump === SKY_WAR);
  openScreen(WindowType.FightReadyPreviewView, { type: fromManor, index: formation?.id });
}
