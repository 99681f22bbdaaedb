import { readFileSync, statSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';
import type { Context } from 'hono';
import { COMPRESSIBLE_CONTENT_TYPE_REGEX } from 'hono/utils/compress';
import { getMimeType } from 'hono/utils/mime';

type CachedFile = { changedMs: number; plain: Buffer<ArrayBuffer>; compressed?: Buffer<ArrayBuffer> };
const cachedFiles = new Map<string, CachedFile>();

const read = (path: string, changedMs: number, type: string): CachedFile => {
  const bytes = readFileSync(path);
  const plain = path.endsWith('.ts') ? Buffer.from(stripTypeScriptTypes(bytes.toString())) : bytes;
  const compressed = COMPRESSIBLE_CONTENT_TYPE_REGEX.test(type)
    ? brotliCompressSync(plain, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } })
    : undefined;
  return { changedMs, plain, compressed };
};

/** Sends a file to the browser. Compresses it only once, and removes the types from a TypeScript file. */
export const sendFile = (c: Context, folder: string, name: string): Response | undefined => {
  // `join('/', …)` removes every ".." at the start, so the path stays inside the folder.
  const path = join(folder, join('/', name));
  const stats = statSync(path, { throwIfNoEntry: false });
  if (!stats?.isFile()) return undefined;

  const type = path.endsWith('.ts') ? 'text/javascript' : (getMimeType(path) ?? 'application/octet-stream');
  let file = cachedFiles.get(path);
  if (file?.changedMs !== stats.mtimeMs) cachedFiles.set(path, (file = read(path, stats.mtimeMs, type)));

  const compressed = c.req.header('accept-encoding')?.includes('br') ? file.compressed : undefined;
  return c.body(compressed ?? file.plain, 200, {
    'content-type': type,
    ...(compressed && { 'content-encoding': 'br' }),
    // The names of the build's own files contain a hash of their content, so they can be cached forever.
    'cache-control': /[.-][0-9a-f]{32}\./.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
  });
};
