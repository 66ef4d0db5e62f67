using System.Numerics;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>An invisible cell, for items that must not be shown.</summary>
public sealed class EmptyItemRenderer : ShopInstanceItemRenderer
{
    public override void RenderModel()
    {
    }

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => Vector2.One;

    /// <summary>Hides the parts of the cell too, because lists make the cells that they reuse active again.</summary>
    protected override void SetupComponents()
    {
        foreach (var part in Transform.Children)
            part.SceneObject.SetActive(false);
        SceneObject.SetActive(false);
    }
}
