using System.Runtime.CompilerServices;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Adapts the layouts of screens to the kind of device and to its orientation.</summary>
public sealed class PatchesManager : DataManager
{
    private readonly Dictionary<string, UIPatchesConfig> configs = [];
    private readonly ConditionalWeakTable<UILoadable, object> latest = [];

    /// <summary>The lists of patches by file name, in the order in which they were read.</summary>
    public IReadOnlyDictionary<string, UIPatchesConfig> Configs => configs;

    public override void RefreshData()
    {
        foreach (var file in GameConfig.Instance?.UIConfig.Patches ?? [])
        {
            if (file.IsAlive())
                ReadConfigs(file);
        }

        RefreshOverrides();
    }

    public void ReadConfigs(TextAsset file)
    {
        if (!configs.TryGetValue(file.Name, out var config))
            configs[file.Name] = config = new UIPatchesConfig();
        config.Read(file.Text);
    }

    /// <summary>The first patch for a screen that replaces no other patch.</summary>
    public Patch? Get(string? loadableId) =>
        configs.Values.Select(config => config.Get(loadableId)).FirstOrDefault(patch => patch is { OverridesId: null });

    public List<Patch> GetAll(string loadableId) => [.. configs.Values.Select(config => config.Get(loadableId)).OfType<Patch>()];

    public Patch? GetPatchWithoutOverride(string patchId) =>
        configs.Values.Select(config => config.GetPatch(patchId)).FirstOrDefault(patch => patch is not null);

    public bool HasPatch(UILoadable loadable) => Get(loadable.Id) is not null;

    public string[]? GetPlatformPatches(UILoadable loadable) => GetPlatformPatches(loadable.Id);

    /// <summary>The patch assets to load with a screen: those for both orientations, so that turning the device needs no loading.</summary>
    public string[]? GetPlatformPatches(string? id)
    {
        if (Get(id) is not { } patch)
            return null;

        var layouts = VariantHelper.IsDesktop ? patch.Desktop : VariantHelper.IsTablet ? patch.Tablet : patch.Phone;
        string?[] keys = [layouts?.LandscapePatchPath, layouts?.PortraitPatchPath, patch.GetStylePatchWithOverride()];
        return [.. keys.OfType<string>().Where(key => key.Length > 0)];
    }

    public string[]? GetPlatformPatchesByAssetKey(string assetKey) =>
        UIResourceIdMap.TryGetIdFromKey(assetKey, out var id) ? GetPlatformPatches(id) : null;

    public Task ApplyPatch(UILoadable loadable) => ApplyPatch(
        loadable, VariantHelper.IsDesktop, VariantHelper.IsPhone, VariantHelper.IsTablet, Managers.DeviceStateManager.IsLandscape());

    /// <summary>
    /// Sets the properties of a screen's elements again, with the patch for a device applied. Changes nothing if the screen has
    /// no patch, or if it was closed or patched by a newer call while the patch was loading.
    /// </summary>
    public async Task ApplyPatch(UILoadable loadable, bool isDesktop, bool isPhone, bool isTablet, bool isLandscape)
    {
        if (Get(loadable.Id) is not { } patch)
            return;

        var call = new object();
        latest.AddOrUpdate(loadable, call);
        try
        {
            var layout = await LoadAssetAsJson(patch.GetLayoutPatch(isDesktop, isPhone, isTablet, isLandscape));
            var style = await LoadAssetAsJson(patch.GetStylePatchWithOverride());
            var isWanted = loadable.IsAlive() && loadable.AssetState is LoadableState.Idle or LoadableState.Loading or LoadableState.Loaded;
            if (isWanted && latest.TryGetValue(loadable, out var newest) && newest == call)
                ApplyPatchInner(loadable, layout, style);
        }
        catch (Exception e)
        {
            Report.Exception(e, $"The patch for {loadable.Id} could not be applied");
        }
    }

    /// <summary>Always starts from the layout as it was loaded, so that patches do not accumulate.</summary>
    private static void ApplyPatchInner(UILoadable loadable, Dictionary<string, object?>? layoutPatch, Dictionary<string, object?>? stylePatch)
    {
        var layout = loadable.OriginalData.DeepCopy();
        var hasLayoutEntries = LayoutMerge.HasEntries(layoutPatch);
        var hasStyleEntries = LayoutMerge.HasEntries(stylePatch);
        if (hasLayoutEntries)
            LayoutMerge.Merge(layout, layoutPatch);
        if (hasStyleEntries)
        {
            LayoutMerge.Merge(layout, stylePatch);
            if (!hasLayoutEntries)
                LayoutMerge.Merge(layoutPatch, stylePatch);
        }

        loadable.Patch(layout);
        if (!hasLayoutEntries)
            loadable.Patch(layoutPatch);
        if (!hasStyleEntries)
            loadable.Patch(stylePatch);
    }

    private static async Task<Dictionary<string, object?>?> LoadAssetAsJson(string? assetKey)
    {
        if (string.IsNullOrEmpty(assetKey))
            return null;

        using var loader = Managers.AssetManager.LoadAssetAsync<TextAsset>(assetKey);
        var file = await loader;
        if (loader.Status == AssetLoaderStatus.Succeeded)
            return file.AsJson();

        Report.Error("Failed to load patch: " + assetKey);
        return null;
    }

    /// <summary>Links each patch to the one that replaces it. A patch that names a missing one is treated as replacing none.</summary>
    private void RefreshOverrides()
    {
        foreach (var patch in configs.Values.SelectMany(config => config.Patches.Values))
        {
            if (patch.OverridesId is null)
                continue;

            if (GetPatchWithoutOverride(patch.OverridesId) is { } overridden)
                overridden.OverridenBy = patch;
            else
                patch.OverridesId = null;
        }
    }
}
