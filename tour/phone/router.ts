type Load = <Module>(file: string) => Module;
type Action = { type: string; payload?: { href?: string } };

const STATE = 'node_modules/expo-router/build/global-state';

/** The router of the running app. */
export function routerOf(load: Load) {
  const { store } = load<{ store: { getRouteInfo: () => { pathname: string } } }>(`${STATE}/store.js`);
  const { routingQueue } = load<{ routingQueue: { add: (action: Action) => void } }>(`${STATE}/routingQueue.js`);
  const path = () => store.getRouteInfo().pathname;
  const add = routingQueue.add.bind(routingQueue);

  return {
    path,
    /** From now on, links to other pages do nothing. */
    stay() {
      routingQueue.add = (action) => {
        if (action.type !== 'ROUTER_LINK' || action.payload?.href?.split('?')[0] === path()) add(action);
      };
    },
  };
}
