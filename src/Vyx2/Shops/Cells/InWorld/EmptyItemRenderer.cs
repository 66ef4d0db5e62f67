using System.Numerics;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Stands for a model that is not to be seen.</summary>
public sealed class EmptyItemRenderer : ShopInstanceItemRenderer
{
    public override void RenderModel()
    {
    }

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => Vector2.One;

    /// <summary>Lists wake the cells that they reuse, so its parts sleep too.</summary>
    protected override void SetupComponents()
    {
        foreach (var part in Transform.Children)
            part.SceneObject.SetActive(false);
        SceneObject.SetActive(false);
    }
}
