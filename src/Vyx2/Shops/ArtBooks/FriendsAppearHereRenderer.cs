using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Says whom a list of avatars contains, in a cell like theirs.</summary>
public sealed class FriendsAppearHereRenderer : ItemListRendererBase
{
    public override float AspectRatio => 0.84f;

    public override string GetResourceId() => "friends_appear_here";

    public override void RenderModel()
    {
    }
}
