namespace Vyx2.Creations;

/// <remarks>Moods and emotes are things of the shop, and are counted before a movie is saved.</remarks>
public sealed partial class MovieEditor
{
    /// <summary>Of what nobody sees, nothing has to be bought.</summary>
    public IReadOnlyCollection<AvatarAnimationModel> GetAvatarAnimationsUsedInTheMovie() => [.. movieViewer.GetModel<MovieModel>()?.AnimationsShown ?? []];

    /// <summary>Who has used the animation stands as usual instead.</summary>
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
