/*
 * Draws the goal's item in a snapshot among its children, using the default colours of the item's
 * look.
 */
using Vyx2.Shops;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows the item in its own colours.</summary>
public sealed class ItemRewardRenderer : SimpleItemRewardRenderer
{
    public override void RenderModel(GoalViewModel model)
    {
        // A goal without an item leaves the picture as it is.
        if (model.ItemReward is null)
            return;

        var snapshot = this.GetInChildren<VYX2GameContentSnapshotUI>(includeInactive: true)!;
        snapshot.Generate();
        snapshot.ShowColourableTexture(SnapshotKeyOf(model), LookOf(model)?.DefaultColors);
    }
}
