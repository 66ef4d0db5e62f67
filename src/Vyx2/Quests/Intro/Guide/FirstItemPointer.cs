using System.Numerics;
using Vyx2.Shops;

namespace Vyx2.Quests;

/// <summary>Moves a hand from the centre of a shop to its first item, as soon as there is one, or to the tab that must be opened first.</summary>
public sealed class FirstItemPointer : Component
{
    private const double SecondsBetweenLooks = 0.2;

    private double nextLook;

    /// <summary>Text key of the tab with the items. The hand points at this tab until it is open. If null, the items of any tab will do.</summary>
    public string? Tab { get; set; }

    protected override void OnLateFrame()
    {
        if (App.Clock.Time < nextLook || Transform.Parent is not RectTransform shop)
            return;

        nextLook = App.Clock.Time + SecondsBetweenLooks;

        // Keeps the hand on top of items that the shop adds later.
        if (Transform.SiblingIndex < shop.ChildCount - 1)
            Transform.SiblingIndex = int.MaxValue;

        // Shops for clothes and furniture use different cell classes. Unused spare cells lie outside the shop's area and are excluded below.
        IEnumerable<Component> cells = FindClosedTab(shop) is { } tab
            ? [tab]
            : [.. shop.GetAllInChildren<VYX2ItemCell>(), .. shop.GetAllInChildren<GenericItemRenderer>(), .. shop.GetAllInChildren<ShopItemRenderer>()];
        var places = cells.Select(cell => PlaceIn(shop, cell)).Where(shop.Area.Contains).ToList();
        if (places.Count > 0)
            Transform.Position = shop.LocalToWorldPoint(new Vector3(places.MinBy(place => place.X - 2f * place.Y), 0f));
    }

    private static Vector2 PlaceIn(RectTransform shop, Component part)
    {
        var place = (RectTransform)part.Transform;
        return shop.WorldToLocalPoint(place.LocalToWorldPoint(new Vector3(place.Area.Center, 0f))).AsVector2();
    }

    private SlidingShopCategoryRenderer? FindClosedTab(RectTransform shop) => shop.GetAllInChildren<SlidingShopCategoryRenderer>()
        .FirstOrDefault(tab => tab.GetTagCategory() == Tab && !tab.IsSelected() && shop.Area.Contains(PlaceIn(shop, tab)));
}
