import type { OpenDataRankView as layout } from "#assets/ui/RankView/OpenDataRankView.ts";
import { OpenDataService } from "#bridge/OpenDataService.ts";
import { register } from "#declarations/classes.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";

const scores = "friendRank";
const tell = (command: string) => OpenDataService.instance?.postMessage({ command });

/** The ranking of the player's friends. Only the messaging app knows them, so it draws the list. */
export class OpenDataRankView extends windowOf<typeof layout>("RankView/OpenDataRankView", "DIALOG") {
  private testScore = 0;

  override onInit(): void {
    super.onInit();
    const friends = OpenDataService.instance;
    const { stageWidth, stageHeight } = MyGame.inst;
    const canvas = friends.createDisplayObject(null, stageWidth, stageHeight);
    if (canvas) this.openDataContent.addChild(canvas);
    this.btnPrev.on("touchTap", () => tell("prevPage"), this);
    this.btnNext.on("touchTap", () => tell("nextPage"), this);
    // These buttons change the player's score. They are only visible in test versions.
    this.btnSet.visible = this.btnDel.visible = MyConfig.isTest;
    this.btnSet.on("touchTap", () => friends.setUserData(scores, ++this.testScore), this);
    this.btnDel.on("touchTap", () => friends.deleteUserData(scores), this);
  }

  override onLoad(): void {
    tell("open");
    OpenDataService.instance.getFriendsData(scores);
  }
}
register("OpenDataRankView", OpenDataRankView);
