/*
 * Compares whole lists of runs, so a stray mark or a wrongly split run fails just as wrong text
 * does. The cases mix both bracket notations with brackets that must stay plain text, and a round
 * trip sends the output of escapeMarkup back through parseMarkup.
 */
import { expect, test } from "vitest";
import { escapeMarkup, parseMarkup } from "./markup.ts";

test.each([
  ["plain", "金币 [张三] 3 < 5 > 2 [b", [{ text: "金币 [张三] 3 < 5 > 2 [b" }]],
  [
    "literal brackets inside a colour",
    "[color=#598FD7][张三][/color]",
    [{ text: "[张三]", color: 0x598fd7 }],
  ],
  ["a decimal colour", "[color=43535]a[/color]b", [{ text: "a", color: 43535 }, { text: "b" }]],
  ["no colour at all", "[color=red]a", [{ text: "[color=red]a" }]],
  [
    "marks within marks",
    "[size=30][b]a[u]b[/u][/b]c[/size][i]d",
    [
      { text: "a", size: 30, bold: true },
      { text: "b", size: 30, bold: true, underline: true },
      { text: "c", size: 30 },
      { text: "d", italic: true },
    ],
  ],
  [
    "a link with JSON",
    '<a href=event:{"type":1,"name":"a > b}"}><u><font color=56390 size=20>[剑]</font></u></a>',
    [{ text: "[剑]", link: '{"type":1,"name":"a > b}"}', underline: true, color: 56390, size: 20 }],
  ],
  ["an empty link", "[url=event:][u]领取[/u][/url]", [{ text: "领取", link: "", underline: true }]],
  [
    "neighbouring links",
    "<a href=style:{id:1}>[a]</a><a href=style:{id:1}>[a]</a>",
    [
      { text: "[a]", link: "style:{id:1}" },
      { text: "[a]", link: "style:{id:1}" },
    ],
  ],
  ["braces without an end", "<a href=event:{1>a</a>b", [{ text: "a", link: "{1" }, { text: "b" }]],
])("Parsed markup: %s", (_name, text, runs) => {
  expect(parseMarkup(text)).toEqual(runs);
});

// Each unclosed "[color=" is searched to the end of the text, so the patience of ten readings is
// used up after about ten tags and later ones give up at once.
test.each(["[color=", "[url={]a", "<a href={", '<a x="" ', "[b]a", "[i][b][/i]"])(
  "Parsing a very long text of tags like %s does not take too long",
  (tag) => {
    const begin = performance.now();
    parseMarkup(tag.repeat(200_000 / tag.length));
    // If the time grew with the square of the length, this would take a minute.
    expect(performance.now() - begin).toBeLessThan(5000);
  },
);

test("Escaped text is shown literally, wherever it is inserted into markup", () => {
  // The name already holds "&lt;", which becomes "&amp;lt;" and must be unescaped just once to
  // come back unchanged.
  const name = "[b]<font color=1>&lt;{x=1}[/url]</a>&amp;";
  expect(parseMarkup(`[color=5]${escapeMarkup(name)}[/color]!`)).toEqual([
    { text: name, color: 5 },
    { text: "!" },
  ]);
  // A bare ">" would end the unquoted value after "a"; escaped, it passes and is restored when the
  // link is read.
  expect(parseMarkup(`<a href=event:${escapeMarkup("a>b")}>x</a>`)).toEqual([{ text: "x", link: "a>b" }]);
});
