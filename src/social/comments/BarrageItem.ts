import type { barrageItem as layout } from "#assets/ui/common/notices.ts";
import { Container } from "#engine/Container.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import type { View } from "#kit/layout/layout.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";

const labelName = "barrageItem";

/** A comment that moves from right to left. It is shown without markup, because other players have written it. */
export class BarrageItem extends Container {
  /** In pixels per tick. */
  speed = 0;
  private label: FairyRender | null = null;

  private get words(): View<typeof layout> | undefined {
    return this.label?.ui as View<typeof layout> | undefined;
  }

  get text(): string {
    return this.words?.title ?? "";
  }

  showItem(text: string, color: number, size: number): void {
    this.speed = 2 + 3 * Math.random();
    if (!text) return;
    this.label ??= NoticeService.instance.getLabelFromPool(labelName);
    const words = this.words!;
    Object.assign(words, { title: text, titleColor: color, titleFontSize: size });
    const { x, y, width, height } = words.titleText!;
    words.setSize(width + 2 * x, height + 2 * y);
    this.setSize(words.width, words.height);
    this.addChild(words);
  }

  /** Removes the comment from the screen and returns its label for reuse. */
  recycle(): void {
    this.removeFromParent();
    const { label } = this;
    if (!label) return;
    this.label = null;
    label.dispose();
    label.ui.removeFromParent();
    NoticeService.instance.releaseLabel(label, labelName);
  }
}
