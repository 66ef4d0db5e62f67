namespace Vyx2.Shops;

/// <summary>Something that an avatar can hold.</summary>
public interface ICarriable
{
    string? InventoryId { get; }

    string? Asset { get; }
}
