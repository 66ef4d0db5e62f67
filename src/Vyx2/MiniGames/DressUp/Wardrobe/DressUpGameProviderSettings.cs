using Zephra.Shops;

namespace Vyx2.MiniGames;

/// <summary>The settings of the shops in the dress-up game. An item is listed if it has at least one of the tags.</summary>
public sealed class DressUpGameProviderSettings : TagProviderSettings
{
    /// <summary>The maximum number of items; 0 means no limit.</summary>
    public int LimitAmount { get; init; }

    public ClothesCollectionType CollectionType { get; init; }
}
