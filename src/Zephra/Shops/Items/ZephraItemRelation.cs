namespace Zephra.Shops;

/// <summary>An item with a picture and with colours, which can differ for each player's copy.</summary>
public class ZephraItemRelation : ItemRelation, IContentWithSnapshot, IContentWithColors
{
    private IReadOnlyList<Color> colors;

    public ZephraItemRelation(ItemDescription itemDescription)
        : base(itemDescription)
    {
        var data = itemDescription.AdditionalData?.ZephraData;
        Snapshot = data?.Snapshot;
        colors = DefaultColors = OwnColors = data?.DefaultColors ?? [];
    }

    public event Action<IContentWithColors>? ColorsChanged;

    public virtual string? Snapshot { get; }

    public IReadOnlyList<Color> DefaultColors { get; }

    /// <summary>The colours that anybody can have it in. Those with which it came to the player may be others than in the shop.</summary>
    public IReadOnlyList<Color> OwnColors { get; set; }

    public IReadOnlyList<Color> Colors
    {
        get => colors;
        set
        {
            colors = value;
            ColorsChanged?.Invoke(this);
        }
    }

    public override Dictionary<string, object?> GenerateInventoryData()
    {
        var data = base.GenerateInventoryData();
        if (Colors.Count > 0)
            data["ZephraData"] = new Dictionary<string, object?> { ["Colors"] = ColorHelper.ColorsToString(Colors) };
        return data;
    }

    /// <summary>The clone has the colours stored in the inventory, not those that the player is trying on.</summary>
    public override IItemRelation Clone() => new ZephraItemRelation(Item) { Listing = Listing, InventoryRelation = InventoryRelation };

    protected override void HandleInventoryChanged()
    {
        base.HandleInventoryChanged();
        if (InventoryRelation?.AdditionalData?.ZephraData is { } data)
            Colors = data.Colors ?? DefaultColors;
    }
}
