using System.Numerics;
using Vyx2.Shops;

namespace Vyx2.Quests;

/// <summary>Moves a hand from the middle of a shop to the first thing there, as soon as there is one.</summary>
public sealed class FirstItemPointer : Component
{
    protected override void OnLateFrame()
    {
        if (Transform.Parent is not { } shop)
            return;

        // What the shop puts there later would cover it.
        if (Transform.SiblingIndex < shop.ChildCount - 1)
            Transform.SiblingIndex = int.MaxValue;
        if (FindFirst(shop)?.Transform is RectTransform { Area.Width: > 0f } item)
            Transform.Position = item.LocalToWorldPoint(new Vector3(item.Area.Center, 0f));
    }

    /// <summary>Clothes, furniture and what the browser of a shop shows have cells of their own.</summary>
    private static Component? FindFirst(Transform shop) =>
        shop.GetInChildren<VYX2ItemCell>() ?? shop.GetInChildren<GenericItemRenderer>() ?? (Component?)shop.GetInChildren<ShopItemRenderer>();
}
