import type { Account } from '../src/api/types/account';
import { Permission } from '../src/api/types/permission';
import type { Db } from './db';
import { fixedId } from './fixedId';

export type User = Required<Account>;

/** The password of all accounts. */
export const PASSWORD = 'varelo-demo';

export const person = (email: string, full_name: string, role: User['role'], more: Partial<User> = {}): User => ({
  id: fixedId(email),
  email: `${email}@varelo.test`,
  full_name,
  role,
  avatar_url: null,
  phone: null,
  phone_verified: false,
  vendor_id: null,
  runs_a_store: false,
  courier_id: null,
  must_change_password: false,
  must_accept_agreement: false,
  must_accept_policies: false,
  permissions: [],
  ...more,
});

const reachable = (phone: string) => ({ phone, phone_verified: true });
const store = (name: string) => ({ vendor_id: fixedId(name), runs_a_store: true });

/** The seeded accounts. */
export const people = {
  customer: person('lucia', 'Lucía Andrade', 'customer', reachable('+593991234567')),
  customerWithoutPhone: person('mateo', 'Mateo Vera', 'customer'),
  customerOwingPolicies: person('elena', 'Elena Ponce', 'customer', {
    ...reachable('+593987654321'),
    must_accept_policies: true,
  }),
  vendor: person('tienda', 'Carmen Loor', 'vendor', { ...reachable('+593992223344'), ...store('store-1') }),
  vendorWithoutStore: person('solicitud', 'Hugo Paredes', 'vendor', reachable('+593993334455')),
  vendorWithoutProducts: person('portal', 'Inés Moreira', 'vendor', store('store-empty')),
  vendorOwingAgreement: person('convenio', 'Rosa Cedeño', 'vendor', {
    ...store('store-2'),
    must_accept_agreement: true,
  }),
  courier: person('motorizado', 'Diego Macías', 'courier', {
    ...reachable('+593994445566'),
    courier_id: fixedId('courier-1'),
  }),
  newCourier: person('nuevo', 'Pablo Intriago', 'courier', {
    courier_id: fixedId('courier-2'),
    must_change_password: true,
    must_accept_agreement: true,
  }),
  refusedCourier: person('rechazado', 'Kevin Solórzano', 'courier', { courier_id: fixedId('courier-refused') }),
  admin: person('admin', 'Andrea Salas', 'admin', { permissions: Object.values(Permission) }),
  adminWithoutPermissions: person('sinpermisos', 'Jorge Mora', 'admin'),
  warehouse: person('bodega', 'Nelson Zambrano', 'warehouse', { permissions: ['orders.read', 'cash.receive'] }),
  support: person('soporte', 'Valeria Ríos', 'support', { permissions: ['support.read', 'support.reply'] }),
  merchandiser: person('vitrina', 'Paula Cárdenas', 'admin', { permissions: ['storefront.manage'] }),
  auditor: person('auditoria', 'Sonia Larrea', 'admin', {
    permissions: Object.values(Permission).filter((one) => one.endsWith('.read')),
  }),
  invoicerWithoutTheDesk: person('emisor', 'Fabián Coello', 'admin', {
    permissions: ['vendors.read', 'invoices.manage'],
  }),
  accountant: person('contador', 'Raúl Endara', 'admin', { permissions: ['invoices.read'] }),
  catalogueReader: person('inventario', 'Rubén Alcívar', 'warehouse', {
    permissions: ['catalogue.read', 'stock.read'],
  }),
  cashier: person('caja', 'Tania Bravo', 'cashier', { permissions: ['counter.sell'] }),
};

export type Person = keyof typeof people;

/** Null without an id, and for a closed account. */
export const nameOf = (db: Db, id: string | null | undefined) => db.users.get(id ?? '')?.full_name ?? null;
