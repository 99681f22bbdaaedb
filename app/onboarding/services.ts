import { APIHelper, path } from '@/core/requests';
import type { ServerLifetimePoints, ServerProfile } from '@/onboarding/records/profile';

type Saved = { uid?: string | null; params: Partial<ServerProfile> & { fromProfiling?: boolean } };

/** Saves the given answers and returns the whole record. Without answers, it only reads the record. */
export const updateProgressive = ({ uid, params }: Saved) =>
  APIHelper.put<ServerProfile>({ link: path`/customers/progressive_profiling/${uid}`, input: params });

export const getLifetimePoints = () =>
  APIHelper.get<ServerLifetimePoints>({ link: '/customers/progressive_profiling_lifetime_points' });
