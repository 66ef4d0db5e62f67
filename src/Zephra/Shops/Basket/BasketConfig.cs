using System.Diagnostics.CodeAnalysis;

namespace Zephra.Shops;

/// <summary>Which basket a shop fills, and how its screen looks. An empty id of a layout or an element means the standard one.</summary>
public sealed class BasketConfig : ConfigAsset
{
    public string BasketConfigId { get; set; } = Guid.NewGuid().ToString();

    /// <summary>Names the configuration in the log.</summary>
    public string BasketConfigLabel { get; set; } = "";

    public string BasketId { get; set; } = "";

    public string LoadableId { get; set; } = "";

    public string BasketItemListId { get; set; } = "";

    public string CloseButtonId { get; set; } = "";

    public string BuyAllButtonId { get; set; } = "";

    public string ItemCountId { get; set; } = "";

    /// <summary>The name of the class that chooses the rows; a basket that is shown needs one.</summary>
    public string RendererFactory { get; set; } = "";

    /// <summary>Reports what is missing.</summary>
    public static bool BasketConfigValidation([NotNullWhen(true)] BasketConfig? config)
    {
        var fault = config switch
        {
            null => "basketConfig is null",
            { BasketId: null or "" } => $"BasketId in {config.BasketConfigLabel} undefined",
            { RendererFactory: null or "" } => $"RendererFactory in {config.BasketConfigLabel} undefined",
            _ => null,
        };
        if (fault is not null)
            Report.Error("The basket is not configured well: " + fault);
        return fault is null;
    }
}
