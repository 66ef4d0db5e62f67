using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Anything that an avatar wears or is made of.</summary>
public interface IVyxAvatarItemModel : IContentWithColors, IUsableItem
{
    string? ItemId { get; }

    string? InventoryId { get; }

    string? Asset { get; }

    /// <summary>The places that it takes on the avatar.</summary>
    IReadOnlyList<string> Types { get; }

    IReadOnlyList<string> TagIds { get; }

    bool HasTagId(string tagId);

    bool HasType(string type);

    bool HasAnyType(IEnumerable<string>? types);

    /// <summary>The player's own copy of a stored item; null where he has none.</summary>
    Task<IItemRelation?> GetItemRelation(CancellationToken token);
}
