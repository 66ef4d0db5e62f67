using Zephra.Shops;

namespace Vyx2.MiniGames;

/// <summary>Here an item needs only one of the tags.</summary>
public sealed class DressUpGameProviderSettings : TagProviderSettings
{
    /// <summary>0 for no limit.</summary>
    public int LimitAmount { get; init; }

    public ClothesCollectionType CollectionType { get; init; }
}
