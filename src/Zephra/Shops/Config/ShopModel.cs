namespace Zephra.Shops;

/// <summary>The settings that all tabs of one open shop share.</summary>
public sealed class ShopModel : ObservableObject
{
    /// <summary>The profile whose inventory is shown; null for the player himself.</summary>
    public string? TargetProfileId { get; set => SetField(ref field, value); }

    /// <summary>Tags that every item must have, for example the tag of a gender.</summary>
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
