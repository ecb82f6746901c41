/**
 * Two goods, a row for each: name, picture with colour, price, description.
 */
export const appliances = `
Olla arrocera de 1,8 litros | pot #c9cdd6 | 32.50 | Se apaga sola y mantiene el arroz caliente.
Lámpara recargable de emergencia | lamp #5f9fd0 | 14.90 | Alumbra ocho horas cuando se va la luz.
`;
