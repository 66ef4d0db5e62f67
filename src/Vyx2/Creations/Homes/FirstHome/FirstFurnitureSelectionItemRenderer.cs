using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A piece of furniture in the selection for a first home. It cannot be deselected, only replaced by another one of its group.</summary>
public sealed class FirstFurnitureSelectionItemRenderer : WearableShopItemRendererUnowned
{
    private static readonly StaticState<FirstFurnitureSelectionItemRenderer?> Latest = new(() => null);

    public static FirstFurnitureSelectionItemRenderer? LatestClickedRenderer
    {
        get => Latest.Value.OrNull();
        set => Latest.Value = value;
    }

    protected override PartIds Parts { get; } = new(GenericShopCell.ButtonId, GenericShopCell.SnapshotId);

    public override string GetResourceId() => GenericShopCell.ResourceId;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        StateController = GenericShopCell.CreateStateController(this, canTakeOff: false);
    }

    protected override void Click()
    {
        LatestClickedRenderer = this;
        EventBus.Instance.Publish(new FirstFurnitureSelectionItemClickedEvent());
    }

    protected override UIBase? GetTagContainer() => GetComponentById(GenericShopCell.TagContainerId);
}
