using Vyx2.Creations;
using Zephra.Social;

namespace Vyx2.Shops;

/// <summary>The cell of a player whose avatar can be placed on a page.</summary>
public sealed class ArtbookProfileItemRenderer : FriendAvatarSelectorRenderer
{
    public override Profile? Profile => (Model as ArtbookProfile)?.Profile;

    protected override void DispatchClickEvent()
    {
        if (!AvatarIsFromAnotherGame)
            ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.NormalUnownedRendererClicked, Model);
    }
}
