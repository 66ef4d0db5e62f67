using Zephra.Avatars;

namespace Vyx2.Avatars;

public sealed partial class SkeletalAvatarRenderer
{
    private readonly OrderedDictionary<string, SkeletalAvatarRenderItem> wornItems = [];
    private readonly OrderedDictionary<string, SkeletalAvatarRenderItem> itemsToAdd = [];
    private readonly HashSet<string> itemsToRemove = [];
    private SkeletalSkinSettings? currentSkinSettings;

    /// <summary>The number of items that are still loading.</summary>
    public int CountToLoad => itemsToAdd.Values.Count(item => !item.IsLoaded);

    /// <summary>Tries once more to load what could not be loaded, perhaps because the line was gone.</summary>
    public void WearMissing()
    {
        foreach (var item in Model?.GetItems().ToArray() ?? [])
            OnAddItem(Model!, item);
    }

    protected override void OnAddItem(CollectionModelBase<IVyxAvatarItemModel> model, IVyxAvatarItemModel item) =>
        WearItem(new SkeletalAvatarExternalRenderItem(this, item));

    protected override void OnRemoveItem(CollectionModelBase<IVyxAvatarItemModel> model, IVyxAvatarItemModel item)
    {
        RemoveItem(item.Asset ?? "");

        // Undo may bring an item back before another one with the same asset is removed. Its key was in use then, so add it now.
        if (!model.Contains(item) && model.GetItems().FirstOrDefault(other => other.Asset == item.Asset) is { } twin)
            OnAddItem(model, twin);
    }

    private bool CanAdd(string key) =>
        key is not ("" or "null") && !itemsToAdd.ContainsKey(key) && (!wornItems.ContainsKey(key) || itemsToRemove.Contains(key));

    private void WearItem(SkeletalAvatarRenderItem item)
    {
        if (isDestroyed || !CanAdd(item.GetKey()))
            return;

        itemsToAdd[item.GetKey()] = item;
        item.Loaded += _ => isSkinDirty = true;
        item.Error += OnItemError;
        item.LoadItem();
    }

    private void RemoveItem(string key)
    {
        if (itemsToAdd.Remove(key, out var queued))
            queued.Dispose();
        else if (wornItems.ContainsKey(key))
            itemsToRemove.Add(key);
        else
            return;

        isSkinDirty = true;
    }

    private void OnItemError(SkeletalAvatarRenderItem item)
    {
        Report.Error("SkeletalAvatarRenderer failed to load item", $"SkeletalAvatarRenderer Item: '{item.GetKey()}'");
        RemoveItem(item.GetKey());
    }

    private void OnItemUpdated(SkeletalAvatarRenderItem item, bool needsExternalUpdate)
    {
        isSkinDirty |= BakeSkin;
        isFaceDirty |= needsExternalUpdate;
        if (!needsExternalUpdate)
            ShowLayers();
    }

    private void ProcessNewSkin(VyxAvatarModel model)
    {
        ApplyQueues();

        // Only now is it known which items could be loaded. Default parts replace the missing ones; they need no loading.
        var covered = wornItems.Values.OfType<SkeletalAvatarExternalRenderItem>().SelectMany(item => item.GetTypes()).ToHashSet();
        foreach (var setting in currentSkinSettings?.DefaultAssets ?? [])
        {
            if (covered.Overlaps(setting.Types))
                RemoveItem(setting.Asset.Name);
            else
                WearItem(new SkeletalAvatarReferencedRenderItem(this, setting));
        }

        ApplyQueues();
        Build(model);
    }

    private void ApplyQueues()
    {
        foreach (var key in itemsToRemove)
        {
            wornItems.Remove(key, out var item);
            item!.RemoveItem();
            item.Dispose();
        }

        itemsToRemove.Clear();
        foreach (var (key, item) in itemsToAdd.ToArray())
        {
            if (!item.AddItem())
                continue;

            wornItems[key] = item;
            item.Updated += OnItemUpdated;
        }

        itemsToAdd.Clear();
    }
}
