import { randomUUID } from 'node:crypto';

import type { DeviceFields } from '../../src/api/types/deviceFields';
import { NoticeTopicName } from '../../src/api/types/noticeTopicName';
import type { Db } from '../db';
import { found, type Handlers } from '../handler';
import type { User } from '../people';

export const tables = () => ({
  /** The devices registered for push notices, by registration id. */
  devices: new Map<string, DeviceFields & { user_id: string }>(),
  /** The topics that each account has switched off. */
  mutedTopics: new Map<string, Set<NoticeTopicName>>(),
});

export const handlers: Handlers = {
  registerDevice({ body, user, db }) {
    for (const [id, { push_token }] of db.devices) if (push_token === body.push_token) db.devices.delete(id);
    const device_id = randomUUID();
    db.devices.set(device_id, { ...body, user_id: user.id });
    return { device_id };
  },
  forgetDevice({ path, user, db }) {
    found(db.devices.get(path.device_id)?.user_id === user.id || null);
    db.devices.delete(path.device_id);
  },

  readNoticeTopics: ({ user, db }) => topicsOf(db, user),
  chooseNoticeTopic({ path, body, user, db }) {
    const muted = db.mutedTopics.get(user.id) ?? new Set();
    if (body.enabled) muted.delete(path.topic);
    else muted.add(path.topic);
    db.mutedTopics.set(user.id, muted);
    return topicsOf(db, user);
  },
};

const topicsOf = (db: Db, user: User) =>
  Object.values(NoticeTopicName).map((topic) => ({ topic, enabled: !db.mutedTopics.get(user.id)?.has(topic) }));
