export const about = {
  title: 'Acerca de {{brand}}',
  lead: 'Productos de varias tiendas de Zoro en una sola compra, con un solo pago y una sola entrega el mismo día.',
  leadShop: 'Compras en Zoro con un solo pago, una sola factura y entrega el mismo día.',
  soon: 'Abrimos pronto',
  soonBody: 'Estamos preparando la tienda. Esto es lo que vas a encontrar cuando abra.',
  howTitle: 'Cómo funciona',
  how: {
    choose: 'Eliges productos de una o varias tiendas de Zoro, y de nuestro propio inventario, en un solo carrito.',
    chooseShop: 'Eliges lo que quieres del catálogo y lo juntas en un solo carrito.',
    pay: 'Le pagas a {{brand}} una sola vez por todo el pedido y recibes una sola factura.',
    deliver: 'Un motorizado recoge en cada tienda y te lo entrega el mismo día, en la ventana de entrega que elijas.',
    deliverShop: 'Un motorizado te lo entrega el mismo día, en la ventana de entrega que elijas.',
  },
  sellerTitle: 'Quién te vende',
  sellerBody:
    '{{brand}} te vende todo lo que hay en la tienda: su inventario propio y los productos de los comercios de Zoro que son sus proveedores. Si algo sale mal, le reclamas a {{brand}}.',
  storesTitle: 'Para comercios',
  storesBody:
    'Publicas tus productos con tu precio de venta al público y recibes solo los pedidos de tu tienda. {{brand}} te compra lo que el cliente pide, se lo vende, organiza la entrega y te paga cada semana lo ya entregado.',
  storesBodyShop:
    '¿Tienes un comercio en Zoro? Puedes ser proveedor de {{brand}}: te compramos lo que piden nuestros clientes y te pagamos cada semana lo ya entregado.',
  storesApply: 'Ser proveedor',
  storesContact: 'Para propuestas comerciales, escríbenos a {{businessEmail}}.',
  paymentTitle: 'Medios de pago',
  paymentBody:
    'Tarjeta de crédito o débito, o pago al recibir. Los precios están en dólares de los Estados Unidos y las entregas son en Zoro, Ecuador.',
  paymentBodyOnDelivery:
    'Pago al recibir. Los precios están en dólares de los Estados Unidos y las entregas son en Zoro, Ecuador.',
  contactTitle: 'Contacto',
  support: 'Soporte: {{email}}',
  address: 'Dirección: {{address}}',
  holderLine: '{{holder}}, RUC {{ruc}}',
  company: 'Corporación Tavrel',
  madeBy: 'Creado por',
  madeByLine: 'Creado por {{company}}',
  companyTitle: 'Quién está detrás',
  companyBody: '{{brand}} es un producto de {{company}}, la empresa que lo creó y lo opera.',
};
