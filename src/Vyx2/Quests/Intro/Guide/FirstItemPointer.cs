using System.Numerics;
using Vyx2.Shops;

namespace Vyx2.Quests;

/// <summary>Moves a hand from the middle of a shop to the first thing there, as soon as there is one.</summary>
public sealed class FirstItemPointer : Component
{
    protected override void OnLateFrame()
    {
        // What the shop puts there later would cover it.
        if (Transform.Parent is { } shop && Transform.SiblingIndex < shop.ChildCount - 1)
            Transform.SiblingIndex = int.MaxValue;
        if ((Transform.Parent?.GetInChildren<VYX2ItemCell>() as Component ?? Transform.Parent?.GetInChildren<ShopItemRenderer>())?.Transform is RectTransform { Area.Width: > 0f } item)
            Transform.Position = item.LocalToWorldPoint(new Vector3(item.Area.Center, 0f));
    }
}
