using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>One place on the shelves of a stand. It is hidden until it gets an item.</summary>
internal sealed class StandCell(ContainerUI container, int number)
{
    public VYXItemRelation Item { get; private set; } = null!;

    /// <summary>The picture of the currency, which lies over the price.</summary>
    private UIBase Currency => Part<UIBase>((Item.Listing!.Price?.Currency == Currencies.Soft ? "currency_glintcoin_0" : "currency_diamond_0") + number);

    private ButtonUI Button => container.GetAllInChildren<ButtonUI>(includeInactive: true)[0];

    /// <summary>Finds a place by its number, starting at 1. Returns null if the stand does not have it.</summary>
    public static StandCell? Find(UILoadable stand, int number) =>
        StandScreen.FindPart<ContainerUI>(stand, $"item{number}") is { } container ? new StandCell(container, number) : null;

    public void Show(VYXItemRelation item, Action onClicked)
    {
        Item = item;
        var listing = item.Listing!;
        container.Visible = true;
        Button.Clicked += onClicked;
        Part<VYX2GameContentSnapshotUI>("snapshot").ShowColourableTexture(item.SnapshotKey(), item.DefaultColors);
        Part<TextUI>("name_text").SetValueOverride(item.DisplayName());
        Part<TextUI>("price_text").SetValueOverride(listing.Price?.Text());
        Currency.Visible = true;
        Part<UIBase>("vip_badge_0" + number).Visible = listing.IsVip;
    }

    public void MarkAsOwned()
    {
        Button.IsInteractable = Part<UIBase>("price_container").Visible = Currency.Visible = false;
        Part<UIBase>("owned").Visible = true;
    }

    private T Part<T>(string name)
        where T : UIBase => StandScreen.FindPart<T>(container, name)!;
}
