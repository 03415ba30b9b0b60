import { expect, test } from "vitest";
import { frames } from "../frames.ts";
import { Stage } from "../Stage.ts";
import { breakLines } from "./lines.ts";
import { parseMarkup } from "./markup.ts";
import { TextField } from "./TextField.ts";

/** Without a page, a Chinese letter is as wide as it is high and any other letter 0.55 of that. */
function fieldOf(text: string, look: Partial<TextField> = {}, width = 0, height = 0): TextField {
  const field = new TextField();
  field.setSize(width, height);
  // The assignment goes through the setters, so the field is fitted anew as its look and text
  // arrive; `look` may replace the size of 20.
  return Object.assign(field, { fontSize: 20, ...look, text });
}

function linesOf(text: string, room: number): string[] {
  const script = {
    font: { family: "", size: 20, bold: false, italic: false },
    lineSpacing: 0,
    letterSpacing: 0,
  };
  const { lines } = breakLines(parseMarkup(text), script, room);
  return lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(""));
}

test.each([
  ["Chinese anywhere", "一二三四五六七", ["一二三四五", "六七"]],
  ["no closing sign at a line's beginning", "一二三四五，六七", ["一二三四", "五，六七"]],
  ["also behind a mark", "一二三四[b]五[/b]，六七", ["一二三四", "五，六七"]],
  ["no opening sign at a line's end", "一二三四（五）", ["一二三四", "（五）"]],
  ["numbers and words stay whole", "一二三 12345 abc", ["一二三", "12345 abc"]],
  ["unless they are longer than a line", "一abcdefghijkl", ["一", "abcdefghi", "jkl"]],
  ["own breaks and indents stay", "　一\r\n\n二", ["　一", "", "二"]],
])("Line breaks: %s", (_name, text, lines) => {
  // A room of 100 holds five Chinese letters or nine others (99). In the second case the comma
  // would be the sixth letter, so "五" moves down with it.
  expect(linesOf(text, 100)).toEqual(lines);
});

const size = (field: TextField) => [field.width, field.height, field.textWidth, field.textHeight];

test("A text field grows with its text, or shrinks or cuts the text to fit", () => {
  const text = "一二三四五六七八九十";
  expect(size(fieldOf(text))).toEqual([200, 24, 200, 24]);
  // "none" ignores both set sizes, while "height" in the next case keeps the width and ignores
  // only the height.
  expect(size(fieldOf(text, { fit: "none" }, 50, 50))).toEqual([200, 24, 200, 24]);
  expect(size(fieldOf(text, { fit: "height" }, 100, 10))).toEqual([100, 48, 100, 48]);
  expect(size(fieldOf(text, {}, 100, 0))).toEqual([100, 48, 100, 48]);
  expect(size(fieldOf(text, {}, 160, 24)).slice(0, 2)).toEqual([160, 24]);
  // One line of 200 must shrink to 0.8 or less to fit into 160. The lower bound makes sure that it
  // does not shrink much further than needed.
  expect(fieldOf(text, {}, 160, 24).textWidth).toBeLessThanOrEqual(160);
  expect(fieldOf(text, {}, 160, 24).textWidth).toBeGreaterThan(140);
  // 91 is four Chinese letters (80) and one other sign (11).
  expect(size(fieldOf(text, { fit: "cut" }, 100, 24))).toEqual([100, 24, 91, 24]);
  // A field with room for only one line shows line breaks as spaces.
  expect(size(fieldOf("\n\r\n一\n二", {}, 100, 24))).toEqual([100, 24, 51, 24]);
});

test("A growing text field reports its new size at once", () => {
  const field = fieldOf("一", { fit: "height" }, 40);
  const heights: number[] = [];
  field.on("sizeChanged", () => heights.push(field.height));
  field.text = "一二三四五";
  field.fontSize = 40;
  // Two letters fit into a width of 40, so five need three lines of 24. At size 40 each letter has
  // its own line: five times 48.
  expect(heights).toEqual([72, 240]);
});

test("Variables work anywhere in a text, also inside markup, and are applied together before drawing", () => {
  // "{max}" has no default and "{0}" is never set; such a variable stays in the text as it is
  // written.
  const field = fieldOf("[color={tint=#ff0000}]{数量=0}[/color]/{max} {0}", { rich: true, variables: true });
  const plain = field.width;
  let changes = 0;
  field.on("sizeChanged", () => changes++);
  field.setVar("数量", 100).setVar("max", "1000").setVar("tint", 5);
  expect(field.width).toBe(plain);
  frames.step(33);
  // Rewriting at each call would have shown 13 letters after the first value and 12 after the
  // second; one rewrite before drawing reports a single change.
  expect(changes).toBe(1);
  expect(field.width).toBe(fieldOf("100/1000 {0}").width);
  expect(field.setVar("max", 1).flushVars().width).toBe(fieldOf("100/1 {0}").width);
});

test("A tap on a link reports the link's data, and does not reach what lies below", () => {
  const stage = new Stage();
  const field = stage.addChild(
    fieldOf('一二<a href=event:{"id":7}>三四</a>', { rich: true, align: "right", valign: "bottom" }, 100, 50),
  );
  // The field itself refuses touches, so only the check for links in `hitTest` can catch a tap.
  field.touchable = false;
  const heard: unknown[] = [];
  stage.on("touchTap", () => heard.push("below"));
  const tap = (x: number, y: number) => {
    frames.step(1000);
    stage.touches.begin(x, y);
    stage.touches.end(x, y);
  };
  // Nobody listens to "link" yet, so even a tap on the link goes to the stage.
  tap(70, 40);
  field.on("link", ({ data }) => heard.push(data));
  tap(70, 40);
  // The text is 80 wide and 24 high, at the right and bottom of 100 by 50, so it starts at (20,
  // 26). The link covers 60 to 100 across: 50 is beside it, and a tap at a height of 10 is above
  // the line.
  tap(50, 40);
  tap(70, 10);
  expect(heard).toEqual(["below", '{"id":7}', "below", "below"]);
});
