import { useCallback, useEffect, useRef, useState } from 'react';
import { defaultLocation, findPosition, lastPosition, type PositionResult } from '@/core/location';
import { offerPhoneSettings } from '@/core/permissions';
import { createAction, dispatch } from '@/core/store';
import { onAppStateChange } from '@/platform/appState';
import type { Centre } from '@/platform/mapView';
import { getPermission } from '@/platform/permissions';
import { watchPosition, type Position } from '@/platform/position';

/** About ten metres. Smaller movements are ignored. */
const stepDegrees = 0.0001;
const hasMoved = (from: Centre | undefined, to: Centre) =>
  !from || Math.hypot(from.latitude - to.latitude, from.longitude - to.longitude) > stepDegrees;

const savePosition = (location: Partial<Position>) =>
  dispatch(createAction('location/updateLastLocation')({ location }));
const setGranted = (locationPermissionGrant: boolean) =>
  dispatch(createAction('discover/updateState')({ locationPermissionGrant }));

/**
 * Finds the member's position when the screen opens, and follows it from then on. `onFound` receives the position, or
 * the city's centre if there is none. In that case it is called again as soon as the phone has a position.
 */
export const useMemberPosition = (onFound: (centre: Centre, isMemberPosition: boolean) => void) => {
  const [member, setMember] = useState<Centre>();
  const [isAllowed, setAllowed] = useState(false);
  const isPositionMissing = useRef(false);
  // Finding the position takes seconds. So call the `onFound` of the latest render, and nothing after unmounting.
  const onFoundRef = useRef<typeof onFound>(undefined);
  useEffect(() => {
    onFoundRef.current = onFound;
    return () => {
      onFoundRef.current = undefined;
    };
  });

  const acceptPosition = useCallback((centre: Centre) => {
    isPositionMissing.current = false;
    setGranted(true);
    setMember(centre);
    onFoundRef.current?.(centre, true);
  }, []);

  const handleResult = useCallback(
    ({ position, missing }: PositionResult): Centre | undefined => {
      if (!onFoundRef.current) return undefined;
      setAllowed(!missing || missing === 'notFound');
      const { coords } = position ?? (missing === 'notFound' ? lastPosition() : {});
      if (coords) {
        acceptPosition(coords);
        return coords;
      }
      isPositionMissing.current = true;
      if (missing !== 'notFound') {
        setGranted(false);
        // Without a timestamp, so that `lastPosition` does not return it as the member's position.
        savePosition({ coords: defaultLocation });
      }
      onFoundRef.current(defaultLocation, false);
      if (missing === 'refused' || missing === 'blocked') offerPhoneSettings('location');
      return undefined;
    },
    [acceptPosition],
  );

  useEffect(() => {
    findPosition().then(handleResult);
    return onAppStateChange(async (state) => {
      if (state !== 'active' || !isPositionMissing.current) return;
      // The member may have allowed the location in the phone's settings.
      if ((await getPermission('location')) === 'granted') findPosition().then(handleResult);
    });
  }, [handleResult]);

  useEffect(() => {
    if (!isAllowed) return undefined;
    return watchPosition((position) => {
      const { coords } = lastPosition();
      if (isPositionMissing.current) acceptPosition(position.coords);
      if (!hasMoved(coords, position.coords)) return;
      setMember(position.coords);
      savePosition(position);
    });
  }, [isAllowed, acceptPosition]);

  return { member, locate: () => findPosition().then(handleResult) };
};
