import Store from 'lucide-react-native/icons/store';
import { View } from 'react-native';

import { ChargeStatus } from '@/api/types/chargeStatus';
import { CourierFaceState } from '@/api/types/courierFaceState';
import { DocumentStatus } from '@/api/types/documentStatus';
import { OrderStatus } from '@/api/types/orderStatus';
import { PickupPlace } from '@/api/types/pickupPlace';
import { PromoState } from '@/api/types/promoState';
import { ReturnStatus } from '@/api/types/returnStatus';
import { RouteStatus } from '@/api/types/routeStatus';
import { SettlementHold } from '@/api/types/settlementHold';
import { SettlementStatus } from '@/api/types/settlementStatus';
import { SuborderStatus } from '@/api/types/suborderStatus';
import { VendorStatus } from '@/api/types/vendorStatus';
import { stepLabels, type VendorStep } from '@/core/format/stepLabels';
import { type Translate, useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { StatusBadge, type StatusBadgeProps } from '@/ui/blocks/StatusBadge';
import * as badges from '@/ui/model/badges';

const TONES = ['neutral', 'primary', 'info', 'success', 'warning', 'danger', 'deal'] as const;
const VARIANTS = ['solid', 'soft', 'inverse'] as const;
const SWITCHED = [
  'visibility',
  'banner',
  'featured',
  'area',
  'member',
  'sale',
  'branch',
  'emission',
  'review',
] as const;

const each = <Status extends string, Badge>(statuses: Record<string, Status>, badge: (status: Status) => Badge) =>
  Object.values(statuses).map(badge);

const vocabularies = (t: Translate): Record<string, StatusBadgeProps[]> => ({
  Pedidos: each(OrderStatus, (one) => badges.orderBadge(t, one)),
  'Partes de un pedido': each(SuborderStatus, (one) => badges.suborderBadge(t, one)),
  'Pasos de la tienda': (Object.keys(stepLabels(t)) as VendorStep[]).map((one) => badges.stepBadge(t, one)),
  Devoluciones: each(ReturnStatus, (one) => badges.returnBadge(t, one)),
  Tiendas: each(VendorStatus, (one) => badges.vendorBadge(t, one)),
  Rutas: each(RouteStatus, (one) => badges.routeBadge(t, one)),
  Pagos: [
    ...each(SettlementStatus, (one) => badges.settlementBadge(t, one)),
    ...each(SettlementHold, (one) => badges.holdBadge(t, one)),
  ],
  Membresía: (['offer', 'active', 'leaving', 'grace', 'suspended'] as const).map((one) =>
    badges.membershipBadge(t, one),
  ),
  Cuotas: each(ChargeStatus, (one) => badges.chargeBadge(t, one)),
  Promociones: each(PromoState, (one) => badges.promoBadge(t, one)),
  'Fotos de motorizados': each(CourierFaceState, (one) => badges.courierFaceBadge(t, one)),
  Documentos: [
    ...each(DocumentStatus, (status) => badges.voucherBadge(t, { voided: false, status })),
    badges.voucherBadge(t, { voided: true, status: 'authorized' }),
  ],
  'Documentos del comprador': each(DocumentStatus, (one) => badges.buyerVoucherBadge(t, one)),
  'Enlaces de pago': (['open', 'changed', 'paid', 'expired', 'cancelled'] as const).map((one) =>
    badges.payLinkBadge(t, one),
  ),
  Existencias: [0, 2, 1500].map((stock) => badges.stockBadge(t, { stock, low_stock_threshold: 3 })),
  Lugares: each(PickupPlace, (one) => badges.placeBadge(t, one)),
  Puerta: [
    badges.doorBadge({ open: true, label: 'Abierta hasta las 20:00' }),
    badges.doorBadge({ open: false, label: 'Cerrada' }),
    badges.arrivalBadge(t, true),
    badges.arrivalBadge(t, false),
  ],
  Encendido: SWITCHED.map((kind) => badges.activeBadge(t, kind, true)),
  Apagado: SWITCHED.map((kind) => badges.activeBadge(t, kind, false)),
  Productos: [
    { variants: [], active: true },
    { variants: [1], active: true },
  ].map((one) => badges.productBadge(t, one)),
});

export function BadgesSection() {
  const { t } = useTranslation();
  return (
    <VStack className="gap-lg">
      {VARIANTS.map((variant) => (
        <HStack key={variant} className="flex-wrap gap-sm">
          {TONES.map((tone) => (
            <StatusBadge key={tone} variant={variant} tone={tone} dot label={tone} />
          ))}
          <StatusBadge variant={variant} tone="primary" icon={Store} dot label="Panadería Sol" />
        </HStack>
      ))}
      <View className="w-column-md">
        <StatusBadge tone="success" icon={Store} label="Un nombre que no cabe en su columna" />
      </View>
      {Object.entries(vocabularies(t)).map(([name, entries]) => (
        <VStack key={name} className="gap-xs">
          <Caption>{name}</Caption>
          <HStack className="flex-wrap gap-sm">
            {entries.map((badge, i) => (
              <StatusBadge key={i} variant="soft" {...badge} />
            ))}
          </HStack>
        </VStack>
      ))}
    </VStack>
  );
}
