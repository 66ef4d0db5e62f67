/*
 * Loads the asset of one worn item and passes on changes of its model. The renderer calls
 * LoadItem, waits until the item is loaded, and then calls AddItem, which merges the asset and
 * calls ObserveModel. From then on, changes reach the renderer through Updated, until Dispose ends
 * the observation and releases the asset.
 */
using Engine.Skeletons;
using Zephra.Assets;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>An item that the avatar's model wears. Changes of its colours and sizes are applied until it is disposed.</summary>
public sealed class SkeletalAvatarExternalRenderItem(SkeletalAvatarRenderer renderer, IVyxAvatarItemModel itemModel) : SkeletalAvatarRenderItem(renderer)
{
    private IAssetLoader<SkeletalJsonAsset>? assetLoader;
    private SkeletalJsonAsset? skeletalAsset;

    public IVyxAvatarItemModel ItemModel => itemModel;

    public override bool IsLoaded => skeletalAsset is not null;

    /// <summary>Returns the asset key of the add-on for an item's asset name, which may have the form "bundle?asset".</summary>
    public static string ExtractAssetKey(string asset) => Path.GetFileNameWithoutExtension(asset).Split('?') switch
    {
        [var bundle, var name] => bundle == name ? name + SkeletalAvatarConstants.AssetPostfix : name,
        _ => asset + SkeletalAvatarConstants.AssetPostfix,
    };

    public override void LoadItem()
    {
        // Without this, a second call would leave the former loader subscribed and its asset still
        // in use.
        Release();
        assetLoader = Managers.AssetManager.LoadAssetBlind<SkeletalJsonAsset>(ExtractAssetKey(GetKey()), ZephraFileExtensions.ASSET);
        assetLoader.Completed += OnLoaded;
    }

    public override SkeletalJsonAsset? GetAsset() => skeletalAsset;

    /// <summary>
    /// An item without an asset gets an empty key, which the renderer refuses before loading.
    /// </summary>
    public override string GetKey() => itemModel.Asset ?? "";

    public override IReadOnlyList<string> GetTypes() => itemModel.Types;

    public override void Dispose()
    {
        itemModel.ColorsChanged -= OnColorsChanged;
        (itemModel as IAdjustableContentWithSize)?.SizeChanged -= OnAdjusted;
        (itemModel as IAdjustableContentWithSpacing)?.SpacingChanged -= OnAdjusted;
        (itemModel as IAdjustableContentWithAngle)?.AngleChanged -= OnAdjusted;
        Release();
    }

    protected override void ObserveModel()
    {
        // Colours need the slots that the merge has just added. The renderer subscribes to Updated
        // only after AddItem, so it does not hear this first call.
        OnColorsChanged(itemModel);
        itemModel.ColorsChanged += OnColorsChanged;
        (itemModel as IAdjustableContentWithSize)?.SizeChanged += OnAdjusted;
        (itemModel as IAdjustableContentWithSpacing)?.SpacingChanged += OnAdjusted;
        (itemModel as IAdjustableContentWithAngle)?.AngleChanged += OnAdjusted;
    }

    private void OnLoaded(IAssetLoader<SkeletalJsonAsset> loader)
    {
        if (loader.Result is { } asset)
        {
            (skeletalAsset = asset).AddUser();
            RaiseLoaded();
            return;
        }

        Report.Error("SkeletalAvatarExternalRenderItem.Failed To load", $"SkeletalAvatarExternalRenderItem key: '{loader.Key}'");
        // The renderer's handler takes the item out of its queue; otherwise CountToLoad would stay
        // above zero and hold up the avatar. It disposes the item too, so the call below then
        // finds nothing left to release.
        RaiseError();
        Dispose();
    }

    private void OnColorsChanged(IContentWithColors item)
    {
        SetColors(item.Colors);
        RaiseUpdated(needsExternalUpdate: false);
    }

    /// <summary>
    /// These values act on bones, so the renderer must pose the face again.
    /// </summary>
    private void OnAdjusted(object item) => RaiseUpdated(needsExternalUpdate: true);

    private void Release()
    {
        skeletalAsset?.RemoveUser();
        assetLoader?.Completed -= OnLoaded;
        assetLoader?.Dispose();
        (skeletalAsset, assetLoader) = (null, null);
    }
}
