namespace Zephra.Shops;

/// <summary>What all providers of one open shop ask for.</summary>
public sealed class ShopModel : ObservableObject
{
    /// <summary>Whose inventory is shown; null for the player's own.</summary>
    public string? TargetProfileId { get; set => SetField(ref field, value); }

    /// <summary>Tags that every item must have, such as that of a gender.</summary>
    public IReadOnlyList<string>? GlobalTagIds { get; set => SetField(ref field, value); }

    public int PageSize { get; set => SetField(ref field, value); } = ShopServiceConstants.PAGE_SIZE_DEFAULT;

    public string? GameId { get; set => SetField(ref field, value); }

    public ShopModel Apply(ShopConfig? shopConfig, IReadOnlyList<string>? globalFilters)
    {
        GlobalTagIds = globalFilters;
        if (shopConfig?.PageSize > 0)
            PageSize = shopConfig.PageSize;
        return this;
    }
}
