import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { List } from "#kit/List.ts";
import { Loader } from "#kit/Loader.ts";

const picture = "ui_1_wjxx_arrow_png";
const size = 36;

/** The lists that already have arrows. */
const marked = new WeakSet<List>();

/**
 * Puts an arrow at each end of a list that is longer than its view by at least one item. An arrow is visible while the
 * player can scroll further in its direction.
 */
export function addListArrow(list: List | null | undefined): void {
  // By then the list is filled and laid out.
  frames.nextFrame(() => {
    if (list && !list.disposed && !marked.has(list)) layArrows(list);
  });
}

function layArrows(list: List): void {
  const { scrollPane, parent, layout } = list;
  const item = list.cellAt(0);
  if (!scrollPane || !parent || !item || list.numItems < 2) return;
  const { sideways } = layout;
  const [itemLength, gap, rest] = sideways
    ? [item.width, layout.gapX, scrollPane.maxX]
    : [item.height, layout.gapY, scrollPane.maxY];
  if (rest < itemLength + gap) return;
  marked.add(list);

  const { x, y, width, height } = list;
  const before = arrow(sideways ? 90 : 180);
  const after = arrow(sideways ? -90 : 0);
  if (sideways) {
    before.setPosition(x - size / 2, y + height / 2);
    after.setPosition(x + width + size / 2, y + height / 2);
  } else {
    before.setPosition(x + width / 2, y);
    after.setPosition(x + width / 2, y + height);
  }
  parent.addChild(before);
  parent.addChild(after);

  const show = () => {
    const position = sideways ? scrollPane.posX : scrollPane.posY;
    const end = sideways ? scrollPane.maxX : scrollPane.maxY;
    before.visible = list.visible && position > itemLength / 2;
    after.visible = list.visible && position < end - itemLength / 2;
  };
  show();
  list.listen("scroll", show);
  list.listen("visibleChanged", show);
  list.listen("disposed", () => {
    before.dispose();
    after.dispose();
  });
}

/** The original picture points down. */
function arrow(rotation: number): DisplayObject {
  const loader = new Loader();
  loader.setSize(size, size);
  loader.setPivot(0.5, 0.5, true);
  loader.rotation = rotation;
  loader.touchable = false;
  loader.url = picture;
  return loader;
}
