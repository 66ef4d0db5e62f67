using System.Numerics;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Says whom a list of avatars contains, in the row of the last one.</summary>
public sealed class FriendsAppearHereRenderer : ItemListRendererBase
{
    private const float Margin = 8f;

    public override float AspectRatio => 0.84f;

    public override string GetResourceId() => "friends_appear_here";

    public override void RenderModel()
    {
    }

    /// <summary>Gives the words the rest of the row, of which their cell is only the first part.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (!IsLoaded() || Transform.Parent is not RectTransform list)
            return;

        var rest = list.Area.XMax - (RectTransform.LocalPosition.X + RectTransform.Area.XMax);
        Part("words").RectTransform.OffsetMax = new Vector2(MathF.Max(0f, rest) - Margin, 0f);
    }
}
