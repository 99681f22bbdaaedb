import { useCallback, useEffect, useRef, useState } from 'react';
import { defaultLocation, findPosition, lastPosition, type Whereabouts } from '@/core/location';
import { offerPhoneSettings } from '@/core/permissions';
import { createAction, dispatch } from '@/core/store';
import { onAppStateChange } from '@/platform/appState';
import type { Centre } from '@/platform/mapView';
import { readPermission } from '@/platform/permissions';
import { watchPosition, type Position } from '@/platform/position';

/** About ten metres: who moves less stands still. */
const stepDegrees = 0.0001;
const isStep = (from: Centre | undefined, to: Centre) =>
  !from || Math.hypot(from.latitude - to.latitude, from.longitude - to.longitude) > stepDegrees;

const keep = (location: Partial<Position>) => dispatch(createAction('location/updateLastLocation')({ location }));
const setGranted = (locationPermissionGrant: boolean) =>
  dispatch(createAction('discover/updateState')({ locationPermissionGrant }));

/**
 * Where the member is, looked for at once and followed from then on. `onFound` is told what each search brings: the
 * member's place, or else the middle of the city. Then it is told again as soon as the phone knows more.
 */
export const useWhereabouts = (onFound: (centre: Centre, isMember: boolean) => void) => {
  const [member, setMember] = useState<Centre>();
  const [isAllowed, setAllowed] = useState(false);
  const isMissed = useRef(false);
  // A search takes seconds: it tells the screen as it is by then, and nobody when the screen has gone.
  const tell = useRef<typeof onFound>(undefined);
  useEffect(() => {
    tell.current = onFound;
    return () => {
      tell.current = undefined;
    };
  });

  const take = useCallback((centre: Centre) => {
    isMissed.current = false;
    setGranted(true);
    setMember(centre);
    tell.current?.(centre, true);
  }, []);

  const receive = useCallback(
    ({ position, missing }: Whereabouts): Centre | undefined => {
      if (!tell.current) return undefined;
      setAllowed(!missing || missing === 'notFound');
      const { coords } = position ?? (missing === 'notFound' ? lastPosition() : {});
      if (coords) {
        take(coords);
        return coords;
      }
      isMissed.current = true;
      if (missing !== 'notFound') {
        setGranted(false);
        // Without a time, so that nobody takes it for the member's own place.
        keep({ coords: defaultLocation });
      }
      tell.current(defaultLocation, false);
      if (missing === 'refused' || missing === 'blocked') offerPhoneSettings('location');
      return undefined;
    },
    [take],
  );

  useEffect(() => {
    findPosition().then(receive);
    return onAppStateChange(async (state) => {
      if (state !== 'active' || !isMissed.current) return;
      // The member may come from the phone's settings.
      if ((await readPermission('location')) === 'granted') findPosition().then(receive);
    });
  }, [receive]);

  useEffect(() => {
    if (!isAllowed) return undefined;
    return watchPosition((position) => {
      const { coords } = lastPosition();
      if (isMissed.current) take(position.coords);
      if (!isStep(coords, position.coords)) return;
      setMember(position.coords);
      keep(position);
    });
  }, [isAllowed, take]);

  return { member, locate: () => findPosition().then(receive) };
};
