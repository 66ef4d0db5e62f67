/*
 * Cleans a movie before it is saved and supplies the movie's own data for the save. Save drops
 * blank subtitles from the clip models and then hands over to the base class, while the other
 * overrides provide the serialized model, the additional data and the tracking context. The
 * duration they give is in whole seconds, rounded from the sum that the viewer keeps.
 */
using System.Globalization;
using Vyx2.Analytics;
using Zephra.Analytics;
using Zephra.Creations;

namespace Vyx2.Creations;

public sealed partial class MovieViewer
{
    private const string DurationKey = "duration";

    /// <summary>
    /// Halves go to the even neighbour: 2.5 seconds become 2, and 3.5 become 4.
    /// </summary>
    private int RoundedDuration => (int)MathF.Round(Duration);

    public override string[] GetParticipantId() => GetActorProfileIds();

    public override Task<UgcItem> Save(CancellationToken token)
    {
        // The models themselves are changed, so the blank subtitles also vanish from the open
        // movie.
        foreach (var clip in Clips)
            clip.Model.Subtitles.RemoveAll(subtitle => string.IsNullOrWhiteSpace(subtitle.Text));
        return base.Save(token);
    }

    protected override byte[] SerializeModel(UGCModel model) =>
        model is MovieModel movie ? movie.AtBeginning(() => base.SerializeModel(movie)) : base.SerializeModel(model);

    protected override Dictionary<string, string?>? GetAdditionalData(UGCModel model) =>
        model is MovieModel ? new() { [DurationKey] = RoundedDuration.ToString(CultureInfo.InvariantCulture) } : null;

    protected override void TrackQuillfenSavingAction(bool isNewUGC, UgcItem item, QuillfenBaseContext? context) => base.TrackQuillfenSavingAction(isNewUGC, item, new ContextVyx2Movie
    {
        MovieId = item.Id,
        ActorsCount = ActorsCount,
        Actors = GetActorProfileIds(),
        ClipsCount = Clips.Count,
        CreationTimeStamp = DateString.ConvertDateTimeToDateString(item.AddedDate),
        CreatorId = item.Owner,
        IsPublic = item.PrivacyStatus == PrivacyStatus.Public,
        Duration = RoundedDuration,
        PublishTimeStamp = DateString.ConvertDateTimeToDateString(item.LastEditedDate),
    });
}
