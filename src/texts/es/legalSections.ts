/**
 * Gives each legal document its sections as a title, a body and, where `item` is present, a list
 * that the body leads into. Reading order is the order in which the keys are written, so moving a
 * section moves it on the page; a key made only of digits would jump to the front. The five
 * document names are checked by the type, but section and item keys are plain strings, so a
 * misspelt one compiles. {{holder}} and its like are filled at lookup, while
 * $t(auth:closure.action) pulls in another text by key, so that key cannot be renamed alone.
 */
type Section = { title: string; body: string; item?: Record<string, string> };

/** The bodies of the legal documents, in reading order. They stand apart from `legal` so that only the pages that show them load them. */
export const legalSections: Record<'privacy' | 'terms' | 'erasure' | 'store' | 'courier', Record<string, Section>> = {
  privacy: {
    who: {
      title: 'Quién responde por tus datos',
      body: 'El responsable es {{holder}}, con RUC {{ruc}} y domicilio en {{address}}, que opera {{brand}} y {{site}}. Para cualquier asunto sobre tus datos, escribe a {{email}}.',
    },
    data: {
      title: 'Qué datos usamos',
      body: 'Solo los que hacen falta para venderte, entregarte y atenderte. Algunos nos los das tú y otros aparecen al usar la aplicación:',
      item: {
        account: 'Tu cuenta: nombre, correo, foto de perfil y, si entras con contraseña, una versión cifrada de ella.',
        phone: 'Tu teléfono, y si ya comprobaste que es tuyo.',
        address: 'Tus direcciones: la calle, la referencia y el punto en el mapa.',
        orders: 'Tus pedidos: qué compraste, cuándo, dónde lo recibiste, y lo que cancelaste.',
        payments:
          'Tus pagos: el medio, el monto y si se aprobaron. El número de tu tarjeta lo recibe solo la pasarela de pago.',
        billing: 'Los datos de tu factura: nombre o razón social, y cédula, RUC o pasaporte.',
        messages:
          'Los mensajes que intercambias con las tiendas y con soporte, y lo que le preguntas al asistente de compras.',
        reviews: 'Tus reseñas, con su calificación y sus fotos. Las ve cualquier persona.',
        returns: 'Tus devoluciones: el motivo, tu comentario y las fotos que agregas.',
        saved: 'Tu carrito, tus favoritos y los productos que pediste que te avisemos cuando vuelvan.',
        rewards: 'Tus monedas, tus retos y premios, y quién llegó con tu invitación.',
        notifications: 'El identificador con el que tu teléfono recibe avisos, y los avisos que elegiste.',
        vendor: 'Si tienes una tienda: los datos de tu negocio, su local, sus documentos, sus ventas y sus pagos.',
        courier:
          'Si eres motorizado: tus rutas, tus entregas, el efectivo que recibes y tu ubicación con una ruta abierta.',
        face: 'Si eres motorizado: la foto de tu cara. El teléfono comprueba que parpadeas; solo se envía la foto.',
        technical: 'Datos técnicos de cada sesión: dirección IP, tipo de dispositivo y cuándo empezó.',
        diagnostics:
          'Fallos de conexión: qué parte de la aplicación no respondió, el mensaje de error y si usabas el teléfono o la web.',
      },
    },
    signIn: {
      title: 'Si entras con Google, Apple o Facebook',
      body: 'Nos confirman quién eres y nos entregan tu nombre, tu correo y, si la tienes, tu foto. No recibimos tu contraseña ni tus contactos, y no publicamos nada en tu nombre.',
    },
    purpose: {
      title: 'Para qué los usamos',
      body: 'No vendemos tus datos. Los usamos para cumplir lo que nos pides, para lo que la ley exige y, solo si lo permites, para avisarte de ofertas y premios:',
      item: {
        orders: 'Recibir tu pedido, cobrarlo y prepararlo.',
        delivery: 'Llevarlo a tu puerta, decirte cuánto falta y llamarte al llegar.',
        account: 'Mantener tu cuenta, tu carrito, tus favoritos y tus premios en todos tus dispositivos.',
        support: 'Responderte y resolver devoluciones y reclamos.',
        security: 'Proteger tu cuenta, evitar fraudes y corregir fallos.',
        accounting: 'Emitir facturas y llevar la contabilidad que exige la ley.',
      },
    },
    shared: {
      title: 'Con quién los compartimos',
      body: 'Cada quien recibe solo lo que necesita para su parte:',
      item: {
        vendors: 'Las tiendas ven tu nombre y lo que les toca preparar, y pueden llamarte por ese pedido.',
        courier: 'El motorizado ve tu nombre, tu teléfono, tu dirección y lo que debe cobrar.',
        payments: 'La pasarela de pago recibe lo necesario para cobrar con tarjeta.',
        people:
          'Quien paga tu pedido con un link ve tu nombre y lo que compraste, quien te invitó ve que llegaste con su invitación, y cualquiera ve quién escribió una reseña.',
        providers:
          'Las empresas que nos prestan servidores, correo, avisos, mapas y verificación por WhatsApp los tratan por encargo nuestro.',
        invoices: 'El Servicio de Rentas Internas (SRI) recibe los datos de cada factura y nota de crédito.',
        authorities: 'Una autoridad los recibe cuando la ley nos obliga a entregarlos.',
      },
    },
    location: {
      title: 'Tu ubicación',
      body: 'Si compras, usamos el punto que marcas en el mapa y, solo cuando tocas «Usar mi ubicación», el lugar donde está tu teléfono. Si eres motorizado, recogemos tu ubicación mientras tienes una ruta abierta, también con la aplicación cerrada, para calcular cada entrega. Los clientes no la ven, y se deja de recoger al cerrar la ruta.',
    },
    kept: {
      title: 'Cuánto tiempo los guardamos',
      body: 'Mientras tengas tu cuenta. Cuando la eliminas, borramos lo que te identifica y conservamos pedidos, pagos y facturas durante el tiempo que exigen las leyes tributarias y de comercio.',
    },
    rights: {
      title: 'Tus derechos',
      body: 'Son gratuitos. Puedes ejercerlos desde la aplicación o escribiéndonos:',
      item: {
        access: 'Saber qué datos tuyos tenemos y pedir una copia.',
        rectify: 'Corregir los que estén equivocados o incompletos.',
        delete: 'Pedir que los borremos cuando ya no hagan falta.',
        oppose: 'Oponerte a un uso, como los avisos de ofertas, o retirar un permiso que diste.',
        portability: 'Recibirlos en un formato que puedas llevar a otro servicio.',
        complain: 'Reclamar ante la Superintendencia de Protección de Datos Personales si no te respondemos bien.',
      },
    },
    erasure: {
      title: 'Eliminar tu cuenta',
      body: 'Entra en «$t(nav:profile)» y toca «$t(auth:closure.action)». En {{erasurePage}} explicamos qué se borra, qué se conserva y qué hacer si no puedes entrar.',
    },
    security: {
      title: 'Cómo los protegemos',
      body: 'Los datos viajan cifrados y cada persona del equipo entra solo a lo que su trabajo necesita. En tu teléfono, la sesión se guarda en el almacén seguro del sistema. Si algo pone en riesgo tus datos, te avisamos.',
    },
    cookies: {
      title: 'Qué guarda tu dispositivo',
      body: 'Tu sesión, tu preferencia de tema, lo que ya te mostramos y, si todavía no entras, tu carrito, tus favoritos y la invitación con la que llegaste. No usamos cookies de publicidad ni seguimos lo que haces en otros sitios.',
    },
    children: {
      title: 'Menores de edad',
      body: '{{brand}} es para mayores de 18 años. Si crees que un menor abrió una cuenta, escríbenos y la eliminamos.',
    },
    changes: {
      title: 'Si esto cambia',
      body: 'Publicamos la versión nueva aquí, con su fecha. Si el cambio es importante, te pedimos que lo aceptes la próxima vez que entres.',
    },
  },
  terms: {
    service: {
      title: 'Quién te vende',
      body: '{{brand}} es una tienda de {{holder}}, con RUC {{ruc}} y domicilio en {{address}}. Te vendemos productos propios y productos que les compramos a comercios de la ciudad. Compres lo que compres, tu contrato es con nosotros.',
    },
    account: {
      title: 'Tu cuenta',
      body: 'Para comprar necesitas una cuenta y ser mayor de 18 años. Danos datos verdaderos y mantén al día tu teléfono, porque con él te encuentra el motorizado. Tu cuenta es personal: avísanos si alguien más la usa.',
    },
    catalogue: {
      title: 'Productos y precios',
      body: 'Los precios están en dólares de los Estados Unidos e incluyen los impuestos. El envío se muestra aparte antes de confirmar. Pagas el precio que ves al confirmar, aunque cambie después. Si un producto se agota o tiene un error evidente de precio, te avisamos y no te cobramos, o te devolvemos lo pagado.',
    },
    orders: {
      title: 'Tu pedido',
      body: 'Puedes juntar productos de varias tiendas en un solo pedido, con un solo pago. Queda hecho cuando la aplicación lo confirma. Si una tienda no puede cumplir su parte, te preguntamos si sigues con el resto; si no respondes en el plazo indicado, te llevamos lo que está disponible.',
    },
    payment: {
      title: 'Pago y factura',
      body: 'Pagas con los medios que muestre la aplicación: con tarjeta, al recibir, o con un link para que pague otra persona. Al recibir, el efectivo tiene un tope y el resto va por transferencia. Te emitimos una sola factura electrónica con los datos que nos das.',
    },
    delivery: {
      title: 'Entrega',
      body: 'Entregamos dentro de la zona de cobertura, lo antes posible o en la franja que elijas. La hora es una estimación. Dale tu clave de seguridad al motorizado solo cuando tengas el pedido en tus manos. Si no pudimos entregarlo, eliges entre un nuevo envío, que tiene costo, o cancelar; si no decides en el plazo indicado, el pedido se cancela y el envío no se devuelve.',
    },
    cancellation: {
      title: 'Cancelar',
      body: 'Puedes cancelar desde tu pedido mientras la aplicación lo permita, es decir, antes de que esté listo o lo tome un motorizado. Después, escríbenos. Lo que hayas pagado por lo cancelado se te devuelve.',
    },
    returns: {
      title: 'Devoluciones y garantía',
      body: 'Si cambias de opinión, puedes devolver un producto completo y sin abrir dentro del plazo que muestra la aplicación; pagas solo lo que cuesta recogerlo. Si llega con una falla de fábrica, lo cubre la garantía y el retiro no te cuesta nada. Esto no limita los derechos que te da la ley.',
    },
    conduct: {
      title: 'Lo que no está permitido',
      body: 'Usa {{brand}} de buena fe. En particular, no puedes:',
      item: {
        impersonate: 'Hacerte pasar por otra persona ni usar datos o pagos ajenos sin permiso.',
        illegal: 'Comprar, vender o pedir nada que la ley prohíba.',
        abuse: 'Insultar, amenazar o engañar a tiendas, motorizados, clientes o soporte.',
        automate: 'Usar programas que copien el catálogo, creen cuentas o fuercen promociones.',
        resell: 'Aprovechar ofertas, cupones o premios para revender.',
      },
    },
    suppliers: {
      title: 'Si tienes una tienda',
      body: 'Además de estos términos, aceptas el acuerdo de proveedor antes de vender. En resumen, te comprometes a:',
      item: {
        ruc: 'Tener un RUC activo y documentos verdaderos.',
        price: 'Publicar tu precio de venta al público, con impuestos.',
        sale: 'Vendernos lo que el cliente pide, por ese precio menos nuestro margen.',
        invoice: 'Facturarnos cada pedido entregado.',
        legal: 'Ofrecer solo productos originales que puedas vender legalmente.',
        payment: 'Recibir tu pago por lo entregado y facturado, menos las devoluciones que te correspondan.',
      },
    },
    couriers: {
      title: 'Si eres motorizado',
      body: 'Además de estos términos, aceptas el acuerdo de motorizado antes de tu primera ruta. Respondes por los paquetes y por el efectivo que llevas, y usas los datos de los clientes solo para entregar.',
    },
    liability: {
      title: 'Hasta dónde respondemos',
      body: 'Respondemos por lo que te vendemos y te entregamos. No respondemos por demoras que no dependen de nosotros, como cortes de vías, desastres o fallas generales de luz o internet, pero haremos lo posible por cumplirte. Nada de esto limita los derechos que la ley te da como consumidor.',
    },
    suspension: {
      title: 'Suspender una cuenta',
      body: 'Podemos suspender una cuenta que incumple estos términos o pone en riesgo a otras personas. Te decimos el motivo y puedes responder por correo. Lo que ya pagaste se te entrega o se te devuelve.',
    },
    changes: {
      title: 'Si estos términos cambian',
      body: 'Publicamos la versión nueva aquí, con su fecha, y te pedimos que la aceptes para seguir comprando. Los pedidos ya hechos siguen las reglas con las que los hiciste.',
    },
    law: {
      title: 'Ley que se aplica',
      body: 'Rigen las leyes del Ecuador. Si tenemos un desacuerdo, escríbenos primero para resolverlo. Si no lo logramos, puedes acudir a la Defensoría del Pueblo o a los jueces de tu domicilio.',
    },
  },
  erasure: {
    who: {
      title: 'Quién elimina tus datos',
      body: '{{holder}}, con RUC {{ruc}} y domicilio en {{address}}, que opera {{brand}} y {{site}}.',
    },
    steps: {
      title: 'Cómo se hace',
      body: 'Toma un minuto, en la aplicación o en {{site}}:',
      item: {
        signIn: 'Entra con tu cuenta.',
        profile: 'Abre «$t(nav:profile)».',
        action: 'Toca «$t(auth:closure.action)».',
        confirm: 'Lee lo que se borra y confirma con «$t(auth:closure.confirm)».',
      },
    },
    pending: {
      title: 'Si tienes algo pendiente',
      body: 'Primero tiene que terminar lo que está en curso: pedidos, devoluciones, saldo a tu favor o pagos por liquidar. La aplicación te dice qué falta.',
    },
    erased: {
      title: 'Qué se borra',
      body: 'Al confirmar se borra en el acto y no se puede recuperar:',
      item: {
        identity: 'Tu nombre, tu correo, tu teléfono y tu foto.',
        access: 'La forma en que entras: tu contraseña o el enlace con Google, Apple o Facebook.',
        addresses: 'Tus direcciones.',
        saved: 'Tu carrito y tus favoritos.',
        devices: 'Los teléfonos registrados para recibir avisos.',
        sessions: 'Todas tus sesiones abiertas.',
      },
    },
    kept: {
      title: 'Qué se conserva',
      body: 'Solo lo que la ley nos obliga a guardar, y durante el tiempo que ella manda:',
      item: {
        orders: 'Los pedidos y sus pagos, sin tu nombre.',
        invoices: 'Las facturas y notas de crédito, con los datos con los que se emitieron.',
        consent: 'La constancia de que aceptaste los términos y la política de privacidad.',
      },
    },
    public: {
      title: 'Reseñas y conversaciones',
      body: 'Tus reseñas y tus mensajes se quedan, pero ya no llevan tu nombre: se leen como «$t(closedAccount)».',
    },
    noAccess: {
      title: 'Si no puedes entrar',
      body: 'Escribe a {{email}} desde el correo de tu cuenta y pide que la eliminemos. Antes comprobamos que es tuya.',
    },
    linked: {
      title: 'Si entras con Google, Apple o Facebook',
      body: 'Tu cuenta con ellos sigue igual. Si todavía ves a {{brand}} entre las aplicaciones conectadas, puedes quitarla desde sus ajustes.',
    },
    staff: {
      title: 'Tiendas, motorizados y equipo',
      body: 'Una tienda elimina su cuenta con los mismos pasos: deja de aparecer y su membresía termina, pero se conservan los datos del negocio, sus documentos, pedidos, liquidaciones y facturas. Si eres motorizado o parte del equipo, escribe a {{email}}.',
    },
  },
  store: {
    account: {
      title: 'Tu cuenta de tienda',
      body: 'Los datos y documentos de tu negocio tienen que ser verdaderos y estar al día. Respondes por lo que se haga desde tu cuenta, así que no compartas tu contraseña.',
    },
    catalogue: {
      title: 'Lo que publicas',
      body: 'Tú pones los productos, las fotos, los precios y el stock. Todo lo que publiques tiene que ser:',
      item: {
        truthful: 'Verdadero: el cliente recibe lo que muestran la foto y la descripción.',
        current: 'Actual: con el precio y las unidades que de verdad tienes.',
        lawful: 'Legal: original, con garantía y permitido por la ley.',
      },
    },
    sale: {
      title: 'Cómo te compramos',
      body: '{{brand}} te compra solo lo que un cliente pide. No pagas por publicar.',
      item: {
        order: 'Cada pedido confirmado es una compra de {{brand}} a tu tienda.',
        price:
          'Te pagamos tu precio de venta al público menos el margen que ves en tu panel. Con la membresía VIP no hay margen.',
        promotions:
          'Las ofertas que pones bajan tu precio. Los cupones y envíos gratis de {{brand}} los paga {{brand}}.',
        invoice:
          'Nos facturas cada pedido por su valor de compra y registras el número en la aplicación. Sin ese número, el pedido no entra en tu pago.',
        payment: 'Te pagamos cada semana, por transferencia, lo entregado y facturado.',
      },
    },
    dispatch: {
      title: 'Preparar y entregar el paquete',
      body: 'Prepara cada pedido apenas llegue. Si no puedes cumplirlo, cancela tu parte enseguida y explica el motivo. Antes de que salga:',
      item: {
        tested: 'Revisa que el producto funcione y esté completo.',
        packed: 'Empácalo para que llegue sano.',
        photo: 'Tómale una foto en la aplicación: es tu prueba de que salió bien.',
        code: 'Dale el código al motorizado solo cuando le entregues el paquete, después de comparar su cara con la foto.',
      },
    },
    returns: {
      title: 'Devoluciones y reclamos',
      body: 'El cliente le reclama a {{brand}}, y {{brand}} te reclama a ti lo que te corresponde:',
      item: {
        liable: 'Respondes por productos con fallas, incompletos o distintos de lo publicado.',
        deducted: 'Lo que devolvemos al cliente por tu producto se descuenta de tus pagos.',
        evidence: 'Ves el motivo, las fotos del cliente y las del paquete.',
        reviewed: 'Soporte revisa cada reclamo antes de resolverlo, y puedes darle tu versión.',
        warranty: 'Cumples la garantía que ofreces y la que exige la ley.',
      },
    },
    breach: {
      title: 'Si no cumples',
      body: 'Podemos ocultar tus productos o suspender tu tienda si vendes algo ilegal o falso, cancelas sin motivo o usas los datos de un cliente para otra cosa. Te decimos por qué, y te pagamos lo ya entregado menos lo que debas.',
    },
    record: {
      title: 'Constancia',
      body: 'Al aceptar, guardamos en tu cuenta que leíste este acuerdo y la fecha en que lo aceptaste. Si cambia, te pedimos que lo aceptes otra vez.',
    },
  },
  courier: {
    account: {
      title: 'Tu cuenta y tu foto',
      body: 'Tu cuenta es solo tuya: nadie más puede repartir con ella. Te tomas una foto de la cara con la aplicación, para que tiendas y clientes sepan quién llega. Si no se te reconoce, te pediremos otra.',
    },
    requirements: {
      title: 'Lo que necesitas',
      body: 'Antes de salir, y durante toda la ruta:',
      item: {
        license: 'Licencia vigente para el vehículo que manejas.',
        vehicle: 'Vehículo en buen estado, con matrícula y seguro al día.',
        safety: 'Casco puesto y respeto a las leyes de tránsito. Ninguna entrega vale un accidente.',
      },
    },
    pickup: {
      title: 'Recoger',
      body: 'Tú eliges qué pedidos tomas. Cuando tomas uno:',
      item: {
        commit: 'Te comprometes a recogerlo y entregarlo.',
        code: 'En cada tienda pides su código y lo escribes en la aplicación. Desde ahí, el paquete está a tu cargo.',
        check: 'Revisas que esté cerrado y sin golpes. Si algo está mal, dilo antes de llevártelo.',
      },
    },
    custody: {
      title: 'Cuidar el paquete',
      body: 'Respondes por él desde que lo recoges hasta que lo entregas o lo devuelves:',
      item: {
        intact: 'Llega cerrado, como salió de la tienda.',
        damage:
          'Si se pierde o se daña por tu descuido, respondes por su valor. Si fue un robo o un accidente, avisa a soporte enseguida.',
      },
    },
    delivery: {
      title: 'Entregar y cobrar',
      body: 'En la puerta del cliente:',
      item: {
        pin: 'Entregas solo a quien te dicta la clave del pedido.',
        cash: 'Cobras lo que dice la aplicación: efectivo hasta el tope y el resto por transferencia, que tienes que ver acreditada.',
        settle: 'El efectivo es de {{brand}}. Lo entregas en la bodega cuando cierras tu ruta.',
        failed: 'Si nadie recibe, marcas la entrega como fallida con su motivo y devuelves el paquete.',
      },
    },
    privacy: {
      title: 'Los datos de los clientes',
      body: 'Ves nombres, teléfonos y direcciones solo para entregar. No los guardes, no los compartas y no escribas a nadie después de la entrega. Mientras tienes una ruta abierta, la aplicación recoge tu ubicación; al cerrarla, deja de hacerlo.',
    },
    breach: {
      title: 'Si no cumples',
      body: 'Podemos dar de baja tu cuenta si prestas tu acceso, te quedas con un paquete o con dinero, manejas con peligro o maltratas a alguien. Te decimos por qué y puedes responder antes de que sea definitivo, salvo que haya riesgo para otros.',
    },
    record: {
      title: 'Constancia',
      body: 'Al aceptar, guardamos en tu cuenta que leíste este acuerdo y la fecha en que lo aceptaste. Si cambia, te pedimos que lo aceptes otra vez.',
    },
  },
};
