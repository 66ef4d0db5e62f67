using System.Diagnostics.CodeAnalysis;

namespace Zephra.Shops;

/// <summary>The settings of a shop's basket and of its screen. If the id of a layout or element is empty, the default one is used.</summary>
public sealed class BasketConfig : ConfigAsset
{
    public string BasketConfigId { get; set; } = Guid.NewGuid().ToString();

    /// <summary>The name with which log messages refer to this configuration.</summary>
    public string BasketConfigLabel { get; set; } = "";

    public string BasketId { get; set; } = "";

    public string LoadableId { get; set; } = "";

    public string BasketItemListId { get; set; } = "";

    public string CloseButtonId { get; set; } = "";

    public string BuyAllButtonId { get; set; } = "";

    public string ItemCountId { get; set; } = "";

    /// <summary>The name of the class that chooses the row type for each item. Required if the basket has a screen.</summary>
    public string RendererFactory { get; set; } = "";

    /// <summary>Whether all required settings are there; reports the first one that is missing.</summary>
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
