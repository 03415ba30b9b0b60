import { guarded } from "#engine/errors.ts";
import { formText, http } from "#engine/http.ts";
import { log } from "./log.ts";

export const FormMethod = { get: "get", post: "post" } as const;

/**
 * An HTTP request with form fields. It is sent when the object is created, and exactly one of the callbacks is called.
 */
export class Form {
  constructor(
    url: string,
    method: string,
    params: Record<string, unknown> = {},
    onSuccess?: ((text: string) => void) | null,
    onError?: (() => void) | null,
    owner?: unknown,
  ) {
    const kind = method.toLowerCase();
    if (kind !== FormMethod.get && kind !== FormMethod.post) throw new Error("error");
    const fields = formText(params);
    const address = kind === FormMethod.get && fields ? `${url}?${fields}` : url;
    const reply = kind === FormMethod.get ? http.get(address) : http.post(address, fields);
    void reply.then(
      (text) => guarded(`The callback of ${url}`, () => onSuccess?.call(owner, text)),
      () => {
        log(`requestError:${address}`);
        guarded(`The error callback of ${url}`, () => onError?.call(owner));
      },
    );
  }
}
