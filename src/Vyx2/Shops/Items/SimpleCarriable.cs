/*
 * Carries two given values as an ICarriable, without needing an item description.
 */
namespace Vyx2.Shops;

public sealed class SimpleCarriable(string? inventoryId, string? asset) : ICarriable
{
    public string? InventoryId { get; } = inventoryId;

    public string? Asset { get; } = asset;
}
