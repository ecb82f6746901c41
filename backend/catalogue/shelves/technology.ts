/**
 * Lists the electronics in rows of name, picture with colour, price and description, sold by the
 * platform's own store. More samples point here than to any other shelf, so check samples.ts
 * before renaming a row. Three are offers: the portable speaker runs for 40 minutes after the
 * start, the Pulso headphones for 23 hours, and the compact keyboard has a time of minus two
 * hours, so it is over from the start. The USB stick has a stock of 2 and the activity band 0,
 * while the silicone case is `coloursWithPhotos`. Some pictures are borrowed, such as
 * `screwdriver` for the tablet pen.
 */
export const technology = `
Audífonos inalámbricos Pulso | headphones #4f6fd0 | 39.90 | Treinta horas de batería. Se pliegan y traen estuche.
Audífonos con cancelación de ruido | headphones #3b3546 | 74.90 | El bus desaparece con un botón.
Audífonos para niños | headphones #f2a93b | 17.50 | Con volumen limitado para cuidar el oído.
Audífonos de botón | earbuds #5fa88f | 24.90 | Cuatro horas por carga y doce más en el estuche.
Audífonos de botón deportivos | earbuds #e0654e | 32.50 | Con gancho. Resisten el sudor.
Estuche antigolpes | phoneCase #2f4f6f | 11.90 | Esquinas reforzadas. Dinos tu modelo en el chat.
Estuche de silicona | phoneCase #e8839c | 8.50 | Suave por dentro y por fuera.
Cargador rápido de 20 W | charger #f2f2f5 | 13.90 | De cero a la mitad en media hora.
Cargador doble para carro | charger #3b3546 | 9.80 | Carga dos equipos a la vez.
Cable USB-C de 1 metro | cable #3d8bd4 | 5.40 | Trenzado, no se pela.
Cable USB-C de 2 metros | cable #e07a5f | 7.90 | Para usar el teléfono desde la cama.
Batería portátil de 10 000 mAh | powerbank #7c6fd0 | 22.50 | Dos cargas completas y luz que indica lo que queda.
Batería portátil delgada | powerbank #4fa7a0 | 18.90 | Cabe en el bolsillo del pantalón.
Parlante portátil | speaker #e0516a | 27.90 | Aguanta la lluvia y la playa.
Parlante para fiestas | speaker #4b3f72 | 89.00 | Con luces y entrada para micrófono.
Mouse inalámbrico | mouse #8d93a3 | 10.90 | Silencioso, con una pila que dura un año.
Mouse para juegos | mouse #d8435a | 21.50 | Seis botones y luz regulable.
Teclado compacto | keyboard #8fb8d8 | 25.90 | En español, con la eñe en su lugar.
Teclado mecánico | keyboard #5a4f7c | 54.90 | Teclas que suenan como deben.
Tableta de 10 pulgadas | tablet #3fa0c8 | 149.00 | Para clases, películas y recetas. Incluye vidrio templado.
Lápiz para tableta | screwdriver #c9c9d6 | 19.50 | Punta fina y carga magnética.
Reloj inteligente | watch #3b3546 | 58.00 | Pasos, pulso y notificaciones. Siete días de batería.
Pulsera de actividad | watch #5fa35a | 24.50 | Ligera. Cuenta pasos y horas de sueño.
Lámpara LED de escritorio | lamp #f2f0ea | 23.90 | Tres tonos de luz y puerto para cargar.
Calculadora científica | calculator #4f6f8f | 14.20 | Doscientas cuarenta funciones. Permitida en exámenes.
Memoria USB de 64 GB | cable #5fa35a | 8.90 | Metálica y para llavero.
`;
