using System.Numerics;
using Vyx2.Shops;

namespace Vyx2.Quests;

/// <summary>Moves a hand from the centre of a shop to its first item, as soon as there is one.</summary>
public sealed class FirstItemPointer : Component
{
    private const double SecondsBetweenLooks = 0.2;

    private double nextLook;

    protected override void OnLateFrame()
    {
        if (App.Clock.Time < nextLook || Transform.Parent is not RectTransform shop)
            return;

        nextLook = App.Clock.Time + SecondsBetweenLooks;

        // Keeps the hand on top of items that the shop adds later.
        if (Transform.SiblingIndex < shop.ChildCount - 1)
            Transform.SiblingIndex = int.MaxValue;

        // Shops for clothes and furniture use different cell classes. Unused spare cells lie outside the shop's area and are excluded below.
        IEnumerable<Component> cells = [.. shop.GetAllInChildren<VYX2ItemCell>(), .. shop.GetAllInChildren<GenericItemRenderer>(), .. shop.GetAllInChildren<ShopItemRenderer>()];
        var places = cells.Select(cell => PlaceIn(shop, (RectTransform)cell.Transform)).Where(shop.Area.Contains).ToList();
        if (places.Count > 0)
            Transform.Position = shop.LocalToWorldPoint(new Vector3(places.MinBy(place => place.X - 2f * place.Y), 0f));
    }

    private static Vector2 PlaceIn(RectTransform shop, RectTransform cell) => shop.WorldToLocalPoint(cell.LocalToWorldPoint(new Vector3(cell.Area.Center, 0f))).AsVector2();
}
