// The package has no types of its own. These are the parts that we use.
declare module 'opentype.js' {
  export type Font = {
    getAdvanceWidth(text: string, size: number): number;
    getPath(text: string, x: number, y: number, size: number): { toPathData(digits: number): string };
  };
  export function parse(buffer: ArrayBuffer, options?: { lowMemory?: boolean }): Font;
}
