/*
 * Gathers the analytics data of a movie from two places: the creation's own record gives ids,
 * dates and counts, while the viewer in the scene gives actors and clips. Both must be there,
 * otherwise the event goes out without this context.
 */
using Vyx2.Analytics;
using Zephra.Analytics;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Describes the movie in the preview for analytics.</summary>
internal static class MovieContext
{
    /// <summary>Returns null if the creation is not a movie, or if none is playing.</summary>
    public static ContextVyx2Movie? Of(UGCItemGraphData creation)
    {
        if (creation.Type != UGCTypeStrings.Movies)
            return null;

        // The viewer is looked up at the moment of the call, so an event sent before the viewer is
        // in the scene gets null and a warning.
        if (App.Scenes.Find<MovieViewer>() is not { } viewer)
        {
            Log.Warning("Trying to send a quillfen event for Movie without MovieViewer");
            return null;
        }

        // A creation without an entry for the love reaction counts as 0 likes.
        return new ContextVyx2Movie
        {
            MovieId = creation.Id,
            CreatorId = creation.Owner,
            ActorsCount = viewer.ActorsCount,
            Actors = viewer.GetActorProfileIds(),
            ClipsCount = viewer.Clips.Count,
            Duration = creation.Duration,
            CreationTimeStamp = ToText(creation.AddedDate),
            PublishTimeStamp = ToText(creation.LastEditedDate),
            IsPublic = creation.PrivacyStatus == PrivacyStatusStrings.Public,
            CommentCount = creation.CommentCount,
            LikedCount = creation.Reactions.Find(reaction => reaction.GetReactionType() == LoveItEvent.ReactionType)?.Count ?? 0,
            ViewTotalCount = creation.Views,
        };
    }

    private static string ToText(string? date) => DateString.ConvertDateTimeToDateString(FormattingUtility.ToDate(date));
}
