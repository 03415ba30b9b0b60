import { Failure } from "../failure.ts";
import type { Source } from "./sourceFaults.ts";

const id = String.raw`\(\s*(?:HP_proto\.)?(?:(?:code|NetConst)\.)?([A-Z]\w+)\b(?!\.)`;
/** `inform(HP_proto.code.MAIL_INFO_C, …)` */
const answers = new RegExp(`\\b(inform|answer)${id}`, "g");
/** `question(record(code.MAIL_INFO_C))`, or `this.question(code.MAIL_INFO_C, …)` in a service */
const requests = new RegExp(
  String.raw`\b(question\(\s*)?(?:this\.|MyClient\.inst\.)?(question|rpc|sendMsg|record|event|done|retCode|quietly|drop|members\([^)]*\))${id}`,
  "g",
);

/**
 * A request that only asks says so on both sides. Where the client does not, a window that was closed and opened again waits
 * in vain; where the server does not, it repeats an old answer after a lost connection.
 */
export function questionFaults(client: readonly Source[], server: readonly Source[]): Failure[] {
  const words = new Map(
    server.flatMap(([, text]) => [...text.matchAll(answers)].map(([, word, name]) => [name, word] as const)),
  );
  return client.flatMap(([file, text]) =>
    [...text.matchAll(requests)].flatMap(([, outer, form, name]) => {
      const isQuestion = Boolean(outer) || form === "question";
      const word = words.get(name);
      if (!word || isQuestion === (word === "inform")) return [];
      const reason = isQuestion
        ? `only asks for ${name}, which the server answers as a deed: there "inform" takes the place of "answer"`
        : `asks for ${name}, on which the server only informs, without saying that it is a question(…)`;
      return [new Failure(file, reason)];
    }),
  );
}
