namespace Vyx2.Creations;

/// <remarks>Moods and emotes are items from the shop, which the player must own before he can save a movie.</remarks>
public sealed partial class MovieEditor
{
    /// <summary>Returns the animations that can be seen in the movie; only those have to be bought.</summary>
    public IReadOnlyCollection<AvatarAnimationModel> GetAvatarAnimationsUsedInTheMovie() => [.. movieViewer.GetModel<MovieModel>()?.AnimationsShown ?? []];

    /// <summary>Removes a mood or emote from the whole movie. Avatars that used it stand as usual instead.</summary>
    public void RemoveAnimationTracksThatUsesShopListing(string? shopListingId)
    {
        if (string.IsNullOrEmpty(shopListingId))
            return;

        RenewPictures(movieViewer.Clips.FindAll(clip => TryRemoveAnimation(clip, shopListingId)));
    }

    private static bool TryRemoveAnimation(MovieClip clip, string shopListingId)
    {
        var isRemoved = false;
        foreach (var track in clip.Tracks.ToArray().Reverse())
        {
            if (track is MoodTrack mood && mood.GetTypedModel().Value?.ShopListingId == shopListingId)
            {
                mood.GetTypedModel().Reset();
                isRemoved = true;
            }
            else if (track is EmoteTrack emote && emote.GetTypedModel().Value?.ShopListingId == shopListingId)
            {
                clip.RemoveTrack(track);
                if (track.Element is { } element)
                    clip.AddTrack(new MoodStateTrackModel { Value = "idle" }, element);
                isRemoved = true;
            }
        }

        return isRemoved;
    }
}
