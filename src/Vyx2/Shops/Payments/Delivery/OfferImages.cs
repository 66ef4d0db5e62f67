using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The place for one bought item in the congratulation popup. It is hidden until an item is shown in it.</summary>
public sealed class OfferImages
{
    private readonly UILoadable container;

    public OfferImages(UILoadable container) => (this.container = container).Visible = false;

    public void Show(VYXItemRelation item)
    {
        container.Visible = true;
        container.Loaded += slot => slot.Part<ImageRawUI>("offer-item-picture").GetOrAdd<SnapshotController>().LoadSnapshot(item.Snapshot!, item.DefaultColors);
    }
}
