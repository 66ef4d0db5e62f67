using Vyx2.Creations;

namespace Vyx2.Shops;

/// <summary>Before a movie is published: finds what its player would have to buy in any of its clips.</summary>
public sealed class MovieStudioUnownedItemsSelectorController : ArtbookUnownedItemsSelectorController
{
    public const string ContainerId = "f02fdb38-77e5-4d84-b059-26e7228d059c";

    protected override string LayoutContainerID => ContainerId;

    private static MovieEditor Editor => (MovieEditor)ArtBookEditor.Instance!;

    protected override IEnumerable<AvatarAnimationModel> Animations => Editor.GetAvatarAnimationsUsedInTheMovie();

    protected override void DeleteUGCElement(UGCElement element) => Editor.RemoveElementFromMovie(element);

    protected override void OnAnimationRemoved(VYXItemRelation itemRelation)
    {
        // An emote leaves the selected clip with the avatar's pose, so its track must be replaced before. A mood is shared with the pose, which must lose it first.
        if (itemRelation is EmoteItemRelation)
            Editor.RemoveAnimationTracksThatUsesShopListing(itemRelation.Listing?.Id);
        base.OnAnimationRemoved(itemRelation);
        if (itemRelation is MoodItemRelation)
            Editor.RemoveAnimationTracksThatUsesShopListing(itemRelation.Listing?.Id);
    }
}
