import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { FightSettlementExpCopyView as layout } from "#assets/ui/FightSettlement/results.ts";
import { register } from "#declarations/classes.ts";
import { showExperience } from "#home/widgets/experienceBar.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { FightSettlementView } from "./FightSettlementView.ts";
import { itemsOf, showItems } from "./rewardItems.ts";

/** The height of the panel without the rewards. */
const otherHeight = 320;

/** The result with the player's level and the rewards. */
abstract class LevelSettlement extends fromLayout<typeof layout, FightSettlementView, "hero">(
  FightSettlementView,
) {
  hero = onChild(FacePanel);

  protected override onData(): void {
    const { level, head } = MyData.user;
    showExperience(this.pgbExp);
    const { value } = this.pgbExp;
    this.pgbExp.value = 0;
    this.pgbExp.moveTo(value, 600);
    this.labelLv.text = lang(227, level);
    this.hero.setHead(head);
    this.hero.setLevel(level);
    this.showFrame();
    this.showRewards();
  }

  protected showFrame(): void {
    this.hero.setFaceKuang(serviceIfLoaded("UserInfoService")?.picframeID);
  }

  protected showRewards(): void {
    this.setPanelHeight(otherHeight + this.fillRewards());
  }

  protected fillRewards(highest?: number): number {
    const items = itemsOf(this.params.dropMap);
    this.none.visible = !items.length;
    return showItems(this.listItem, items, highest);
  }
}

export class FightSettlementExpCopyView extends LevelSettlement {
  constructor() {
    super("FightSettlementExpCopyView");
  }
}

/** The result of a stage of the chapters. */
export class FightSettlementExpCopyView_Hook extends LevelSettlement {
  constructor() {
    super("FightSettlementExpCopyView_Hook");
  }
}

/** The result of a floor of the tower. */
export class FightSettlementExpCopyView_Tower extends LevelSettlement {
  constructor() {
    super("FightSettlementExpCopyView_Tower");
  }
}

/** The result of a fight for the throne. Its rewards are a separate record from the server. */
export class FightSettlementExpCopyViewSealKing extends LevelSettlement {
  constructor() {
    super("FightSettlementExpCopyViewSealKing");
  }
}

/** The result of a fight in the time copy. */
export class FightSettlementSpaceCopyView extends LevelSettlement {
  constructor() {
    super("FightSettlementSpaceCopyView");
  }

  protected override showFrame(): void {}

  protected override showRewards(): void {
    this.frame.labelTitle.text = lang(2300);
    this.fillRewards(250);
    this.setPanelHeight(515);
  }
}

register("FightSettlementExpCopyView", FightSettlementExpCopyView);
register("FightSettlementExpCopyView_Hook", FightSettlementExpCopyView_Hook);
register("FightSettlementExpCopyView_Tower", FightSettlementExpCopyView_Tower);
register("FightSettlementExpCopyViewSealKing", FightSettlementExpCopyViewSealKing);
register("FightSettlementSpaceCopyView", FightSettlementSpaceCopyView);
