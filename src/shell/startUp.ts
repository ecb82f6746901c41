import { randomUUID } from 'expo-crypto';
import { Image } from 'expo-image';
import { preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { maybeCompleteAuthSession } from 'expo-web-browser';
import { Platform } from 'react-native';

import { getListProductsQueryOptions, getReadHomeQueryOptions } from '@/api/catalogue/catalogue';
import { getReadConfigQueryOptions } from '@/api/config/config';
import { sessionGateway } from '@/api/sessionGateway';
import { reportUnreached } from '@/api/unreached';
import { firstOffers } from '@/api/useOffers';
import { followAppState } from '@/core/appState';
import { API_BASE_URL, resolveRealtimeUrl } from '@/core/config';
import { startTranslation } from '@/core/format/translation';
import { createQueryClient } from '@/core/server/cache';
import { configureRealtime } from '@/core/server/realtime';
import { configureApi } from '@/core/server/transport';
import { resetAccountStores } from '@/core/storage/accountStore';
import { secureStorage } from '@/core/storage/storage';
import { forgetTab } from '@/core/storage/tabState';
import { configureUniqueIds } from '@/core/uniqueId';
import { scrollByKeys } from '@/design/rows/scrollByKeys';
import { definePositionTask } from '@/features/courier/model/positionTask';
import { HOME_PATH } from '@/shell/navigation/paths';
import { hushedOnSignOut } from '@/shell/notices/enrolment';
import { listNoticesQuietly } from '@/shell/notices/phoneNotices';
import { deleteLocalCopies } from '@/ui/model/localCopy';
import { closeOverlaysOnBack } from '@/ui/model/useBackKey';

/** Outside of React, so that the data stays when a screen crashes. */
export const cache = createQueryClient({ refetchOnFocus: true });

export const gateway = hushedOnSignOut(sessionGateway);

/** Deletes an account's data from the device when it has left, with pictures and documents that only it could see. */
export function forgetAccount() {
  void cache.resetQueries();
  resetAccountStores();
  forgetTab();
  void Promise.all([Image.clearMemoryCache(), Image.clearDiskCache(), deleteLocalCopies()]).catch(() => null);
}

/** Called once, before the first render. */
export function startUp() {
  completeSignIn();

  void startTranslation();
  listNoticesQuietly();

  const getToken = secureStorage.get;
  const onUnreached = reportUnreached(Platform.OS === 'web' ? 'web' : 'android');
  configureApi({ baseUrl: API_BASE_URL, getToken, onUnreached });
  configureRealtime({ url: resolveRealtimeUrl(API_BASE_URL), getToken });
  configureUniqueIds(randomUUID);
  prefetchHome();
  followAppState();
  scrollByKeys();
  closeOverlaysOnBack();
  definePositionTask();

  void preventAutoHideAsync();
  setOptions({ duration: 0, fade: false });
}

/** Requests the data for the top of the home while the app is still starting. */
function prefetchHome() {
  if (Platform.OS === 'web' && location.pathname !== HOME_PATH) return;
  void cache.prefetchQuery(getReadConfigQueryOptions());
  void cache.prefetchQuery(getReadHomeQueryOptions());
  void cache.prefetchQuery(getListProductsQueryOptions(firstOffers()));
}

/** Ends a sign-in with Facebook, in the browser window that comes back from there. */
function completeSignIn() {
  try {
    maybeCompleteAuthSession();
  } catch {
    // The browser blocks site data, so no sign-in can have begun.
  }
}
