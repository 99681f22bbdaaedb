// The package brings no types of its own. What we use of it:
declare module 'opentype.js' {
  export type Font = {
    getAdvanceWidth(text: string, size: number): number;
    getPath(text: string, x: number, y: number, size: number): { toPathData(digits: number): string };
  };
  export function parse(buffer: ArrayBuffer, options?: { lowMemory?: boolean }): Font;
}
