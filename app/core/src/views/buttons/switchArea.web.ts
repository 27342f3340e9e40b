const area = { top: '-12px', height: '44px', left: '-2px', width: '44px' };

/** The `ref` of a switch, which is only 20 px high: its input takes the clicks, and now reaches beyond what is seen. */
export const enlargeArea = (input: unknown) =>
  void (input instanceof HTMLInputElement && Object.assign(input.style, area));
