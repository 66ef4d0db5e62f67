using Zephra.Assets;

namespace Zephra.UI;

/// <summary>The colours that players choose from.</summary>
public sealed class ColorPaletteManager : DataManager
{
    public const string FALLBACK_PALETTE = "PaletteDefault";

    private readonly Dictionary<string, ColorPalette> colorPalettes = [];
    private HashSet<Color> defaultColorSet = [];
    private IAssetLoader<ColorPalette>? fallbackLoader;
    private IAssetLoader<IReadOnlyList<ColorPalette>>? assetLoader;

    public override bool IsReady => assetLoader is null or { IsDone: true };

    /// <summary>Loads the palettes again. The old ones stay available until the new ones are loaded.</summary>
    public override void RefreshData()
    {
        fallbackLoader?.Dispose();
        fallbackLoader = Managers.AssetManager.LoadAssetAsync<ColorPalette>(FALLBACK_PALETTE);
        assetLoader?.Dispose();
        assetLoader = Managers.AssetManager.LoadAssetsAsync<ColorPalette>([CatalogLabels.COLOR_PALETTE]);
        assetLoader.Completed += OnAssetsLoaded;
    }

    /// <summary>Returns the palette with an id, or the default palette if no palette has the id.</summary>
    public ColorPalette? GetPalette(string id) => colorPalettes.GetValueOrDefault(id) ?? fallbackLoader?.Result;

    public ColorPalette?[] GetPalettes(IEnumerable<string> paletteIds) => [.. paletteIds.Select(GetPalette)];

    /// <summary>The colours that everyone may use; all others are for members. Empty until the palettes are loaded.</summary>
    public IReadOnlySet<Color> GetDefaultColorSet() => defaultColorSet;

    public void Dispose()
    {
        ForgetInitialization();
        fallbackLoader?.Dispose();
        assetLoader?.Dispose();
        (fallbackLoader, assetLoader) = (null, null);
    }

    private void OnAssetsLoaded(IAssetLoader<IReadOnlyList<ColorPalette>> loader)
    {
        if (loader.Result is not { } palettes)
            return;

        colorPalettes.Clear();
        foreach (var palette in palettes)
            colorPalettes[palette.Id] = palette;
        defaultColorSet = [.. GetPalettes(GameConfig.Instance.DefaultColorPaletteIds).SelectMany(palette => palette?.GetColorsReadonly() ?? [])];
    }
}
