using Zephra.Assets;

namespace Vyx2.Shops;

/// <summary>Knows the templates of the cells in which shops show items.</summary>
public sealed class ShopItemRendererProvider : ConfigAsset
{
    private const string AssetKey = "shop_item_renderer_provider";

    private static readonly StaticState<IAssetLoader<ShopItemRendererProvider>?> Loader = new(() => null);

    /// <summary>Null until the provider has loaded.</summary>
    public static ShopItemRendererProvider? Instance => Loader.Value?.Result;

    [Authored]
    private ItemRendererPair[] TemplatePairs { get; set; } = [];

    /// <summary>Starts to load the provider, unless it is loading or has loaded already.</summary>
    public static void LoadInstance()
    {
        if (Loader.Value is { Status: not AssetLoaderStatus.Failed })
            return;

        Loader.Value?.Dispose();
        Loader.Value = Managers.AssetManager.LoadAssetAsync<ShopItemRendererProvider>(AssetKey);
        Loader.Value.Completed += loader =>
        {
            if (loader.Status == AssetLoaderStatus.Failed)
                Report.Error("Failed to load ShopItemRendererProvider: " + loader.ErrorMessage);
        };
    }

    /// <summary>Returns the template with that name for this kind of device.</summary>
    public static async Task<Template> GetTemplate(string templateName, CancellationToken ct)
    {
        LoadInstance();
        var provider = await Loader.Value!.WaitAsync(ct);
        var pair = provider?.TemplatePairs.FirstOrDefault(pair => pair.WebItemRenderer.Root.Name == templateName)
            ?? throw new KeyNotFoundException($"There is no cell {templateName}.");
        return (VariantHelper.IsDesktop ? null : pair.MobileItemRenderer) ?? pair.WebItemRenderer;
    }
}
