import type { RegistryBranch } from '../../src/api/types/registryBranch';
import type { RegistryRecord } from '../../src/api/types/registryRecord';
import { shops } from '../catalogue/shops';
import { rucOfShop, type Store } from '../catalogue/stores';
import { found } from '../handler';
import { wordsOf } from '../words';

type Taxpayer = Omit<RegistryRecord, 'ruc' | 'name_matches'>;

const branch = (number: string, trade_name: string | null, address: string | null, open = true): RegistryBranch => ({
  number,
  trade_name,
  kind: number === '001' ? 'MAT' : 'OFI',
  address,
  open,
  head_office: number === '001',
});

const inGoodStanding = (name: string): Taxpayer => ({
  legal_name: `${name} S.A.S.`.toUpperCase(),
  registered_name: name,
  status: 'ACTIVO',
  active: true,
  taxpayer_type: 'Sociedad',
  regime: 'RIMPE',
  activity: 'Venta al por menor en comercios especializados',
  activity_code: 'G477399',
  keeps_books: true,
  withholding_agent: false,
  special_taxpayer: false,
  ghost: false,
  nonexistent_transactions: false,
  suspension_reason: null,
  started_on: '2019-03-11',
  ceased_on: null,
  restarted_on: null,
  updated_on: null,
  representatives: [],
  branches: [branch('001', name, 'Zoro, Sucre y Av. Bolívar')],
});

/** The records of the simulated tax registry, by RUC. */
const TAXPAYERS: Record<string, Taxpayer> = {
  ...Object.fromEntries(Object.values(shops).map(({ name }, at) => [rucOfShop(at), inGoodStanding(name)])),
  1791000002001: inGoodStanding('Lácteos Illescas'),
  1791000003001: inGoodStanding('Licorera La Ronda'),
  1791000004001: inGoodStanding('Relojería El Cuco'),
  1791000005001: inGoodStanding('Vivero Los Geranios'),
  1791000006001: {
    ...inGoodStanding('Importadora y Comercializadora Transandina del Pacífico'),
    status: 'SUSPENDIDO',
    active: false,
    ghost: true,
    nonexistent_transactions: true,
    suspension_reason: 'Depuración del registro',
    ceased_on: '2022-08-31',
    restarted_on: '2021-02-01',
    updated_on: '2022-09-15',
    representatives: ['Wilson Barros', 'Nelly Arce'],
    branches: [
      branch('001', null, null),
      branch('002', 'Celulares Express', 'Zoro, Olmedo y Colón'),
      branch('003', 'Bodega Norte', 'Zoro, vía al aeropuerto, km 2', false),
    ],
  },
  1791000007001: inGoodStanding('Motorepuestos El Rayo'),
  1791000008001: inGoodStanding('Dulces de la Abuela'),
};

export function registryRecordOf({ ruc, name }: Store): RegistryRecord {
  const taxpayer = found(TAXPAYERS[ruc ?? '']);
  return { ...taxpayer, ruc: ruc!, name_matches: wordsOf(name).join() === wordsOf(taxpayer.registered_name).join() };
}
