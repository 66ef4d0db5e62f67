using System.Numerics;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Says whom a list of avatars contains. It has a row of its own.</summary>
public sealed class FriendsAppearHereRenderer : ItemListRendererBase
{
    private const float Height = 110f;

    public override string GetResourceId() => "friends_appear_here";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, Height);

    public override void RenderModel()
    {
    }
}
