import { APIHelper, path } from '@/core/requests';
import type { ServerLifetimePoints, ServerProfile } from '@/onboarding/records/profile';

type Saved = { uid?: string | null; params: Partial<ServerProfile> & { fromProfiling?: boolean } };

/** Saves some answers and gives the whole record; without any it only reads. */
export const updateProgressive = ({ uid, params }: Saved) =>
  APIHelper.put<ServerProfile>({ link: path`/customers/progressive_profiling/${uid}`, input: params });

export const getLifetimePoints = () =>
  APIHelper.get<ServerLifetimePoints>({ link: '/customers/progressive_profiling_lifetime_points' });
