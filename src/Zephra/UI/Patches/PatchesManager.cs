using System.Runtime.CompilerServices;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Changes layouts for the kind of device and for the way it is held.</summary>
public sealed class PatchesManager : DataManager
{
    private readonly Dictionary<string, UIPatchesConfig> configs = [];
    private readonly ConditionalWeakTable<UILoadable, object> latest = [];

    /// <summary>By the name of the file, in the order in which they were read.</summary>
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

    /// <summary>The assets to fetch with a screen: both ways of holding the device, so that it can be turned at once.</summary>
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
    /// Gives the elements of a screen their properties anew, changed for a device. It has ended at once where there is no
    /// patch, and changes nothing where the screen was closed or a newer call for it began meanwhile.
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

    /// <summary>Every application begins with the layout as it was loaded, so that patches do not pile up.</summary>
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

    /// <summary>A patch that replaces one which does not exist counts by itself.</summary>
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
