using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>A garment, an accessory or a part of the body of an avatar.</summary>
public interface IVyxAvatarItemModel : IContentWithColors, IUsableItem
{
    string? ItemId { get; }

    string? InventoryId { get; }

    string? Asset { get; }

    /// <summary>The places on the avatar that the item occupies.</summary>
    IReadOnlyList<string> Types { get; }

    IReadOnlyList<string> TagIds { get; }

    bool HasTagId(string tagId);

    bool HasType(string type);

    bool HasAnyType(IEnumerable<string>? types);

    /// <summary>Finds the player's own copy of a stored item. Returns null if he has none.</summary>
    Task<IItemRelation?> GetItemRelation(CancellationToken token);
}
