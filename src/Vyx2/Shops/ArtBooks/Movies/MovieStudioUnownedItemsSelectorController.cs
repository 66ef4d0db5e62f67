using Vyx2.Creations;

namespace Vyx2.Shops;

/// <summary>Before a movie is published, finds the items in all its clips that the player does not own, and lets him buy or remove them.</summary>
public sealed class MovieStudioUnownedItemsSelectorController : ArtbookUnownedItemsSelectorController
{
    public const string ContainerId = "f02fdb38-77e5-4d84-b059-26e7228d059c";

    protected override string LayoutContainerID => ContainerId;

    private static MovieEditor Editor => (MovieEditor)ArtBookEditor.Instance!;

    protected override IEnumerable<AvatarAnimationModel> Animations => Editor.GetAvatarAnimationsUsedInTheMovie();

    protected override void DeleteUGCElement(UGCElement element) => Editor.RemoveElementFromMovie(element);

    protected override void OnAnimationRemoved(VYXItemRelation itemRelation)
    {
        // Removing an emote also removes it from the selected clip's pose, so its tracks must be replaced first. A mood is shared with the pose, so
        // the pose must lose it first.
        if (itemRelation is EmoteItemRelation)
            Editor.RemoveAnimationTracksThatUsesShopListing(itemRelation.Listing?.Id);
        base.OnAnimationRemoved(itemRelation);
        if (itemRelation is MoodItemRelation)
            Editor.RemoveAnimationTracksThatUsesShopListing(itemRelation.Listing?.Id);
    }
}
