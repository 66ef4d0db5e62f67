/*
 * Draws an item reward by loading its snapshot and putting it into the RawImage. LookOf and
 * SnapshotKeyOf derive the asset key from the model; Dispose releases the loader that RenderModel
 * created.
 */
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.Shops;

namespace Zephra.Rewards;

public class SimpleItemRewardRenderer : RewardRenderer
{
    private IAssetLoader<Texture>? loader;

    public static ItemZephraData? LookOf(GoalViewModel model) => (model.ItemReward as IItemRelation)?.Item.AdditionalData?.ZephraData;

    /// <summary>
    /// A Snapshot such as "shop/red_hat.png" gives the key "red_hat", since the extension is passed
    /// to the loader separately.
    /// </summary>
    public static string SnapshotKeyOf(GoalViewModel model) => Path.GetFileNameWithoutExtension(LookOf(model)?.Snapshot) ?? "";

    public override void RenderModel(GoalViewModel model)
    {
        loader = Managers.AssetManager.LoadAssetBlind<Texture>(SnapshotKeyOf(model), ZephraFileExtensions.PNG);
        loader.Completed += OnItemSnapshotLoaded;
    }

    public override void Dispose()
    {
        loader?.Dispose();
        loader = null;
    }

    protected virtual void OnItemSnapshotLoaded(IAssetLoader<Texture> loaded)
    {
        if (loaded.Result is { } texture)
            this.Get<RawImage>()!.Texture = texture;
        // Reported even without a texture, so that a failed load does not hold up who waits.
        RenderingDone?.Invoke();
    }
}
