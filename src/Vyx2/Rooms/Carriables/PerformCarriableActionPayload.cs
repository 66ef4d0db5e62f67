/*
 * Bundles what the handler needs to carry out an Equip request.
 */
using Vyx2.Shops;

namespace Vyx2.Rooms;

public sealed record PerformCarriableActionPayload(ICarriable Carriable, CarriableAnimationType CarriableAnimationType, bool IsConsumable);
