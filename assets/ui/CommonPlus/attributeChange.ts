import { labelComponent, text } from "#kit/layout/layout.ts";

/** An increased attribute, for example "攻击 +120". */
export const UI_AttrChange = labelComponent({
  size: [320, 30],
  passive: true,
  controllers: { cType: ["growth", "bonus"] },
  children: {
    title: text([0, 0, 320, 30], {
      text: "{name=} {value=}",
      size: "heading",
      bold: true,
      color: "#5fe0a4",
      outline: "#0b2a1c",
      outlineWidth: 2.5,
      align: "center",
      valign: "middle",
      variables: true,
    }),
  },
  pages: { cType: { bonus: { title: { color: "#ffd36a" } } } },
});
