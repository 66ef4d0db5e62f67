namespace Vyx2.Creations;

/// <summary>The document of a movie. It lists each element once; the clips store how the elements look and move while they play.</summary>
public sealed class MovieModel : UGCModel
{
    public List<MovieClipModel>? Clips;

    /// <summary>The roles, by the ids of the elements of the avatars that play them.</summary>
    public Dictionary<int, AvatarMovieProperty>? AvatarProperties;

    /// <summary>For each clip and track, the indexes of its texts in the stored record. The next fields do this for subtitles and roles.</summary>
    public int[]?[]?[]? TrackTextMap;

    public int[]?[]? SubtitleMap;
    public int[]? AvatarNameMap;

    /// <summary>The highest id that has been given to an element.</summary>
    public int LastId;

    private IEnumerable<AvatarMovieProperty> Roles => AvatarProperties?.Values ?? Enumerable.Empty<AvatarMovieProperty>();

    /// <summary>All moods, emotes and hand-held items that are visible in any clip. Those of avatars that a clip hides are left out.</summary>
    public IEnumerable<AvatarAnimationModel> AnimationsShown => (Clips ?? []).SelectMany(clip => clip.Tracks
        .Where(track => !clip.Tracks.Exists(other => other is VisibilityTrackModel { Value: false } && other.ElementId == track.ElementId))
        .Select(track => track switch
        {
            MoodTrackModel mood => mood.Value,
            EmoteTrackModel emote => emote.Value,
            CarriableTrackModel carried => carried.Value,
            _ => (AvatarAnimationModel?)null,
        })).OfType<AvatarAnimationModel>().Where(animation => !string.IsNullOrEmpty(animation.Name)).Distinct();

    public override string?[] CollectTexts() => AtBeginning(() =>
    {
        List<string?> texts = [.. base.CollectTexts()];
        TrackTextMap = [.. (Clips ?? []).Select(clip => clip.TextTracks.Select(track => track.GetTexts().Select(Share).ToArray()).ToArray())];
        SubtitleMap = [.. (Clips ?? []).Select(clip => clip.Subtitles.Select(subtitle => Append(subtitle.Text)).ToArray())];
        AvatarNameMap = [.. Roles.Select(role => Append(role.AvatarActorName))];
        return texts.ToArray();

        int Share(string? text) => texts.IndexOf(text) is >= 0 and var place ? place : Append(text);

        int Append(string? text)
        {
            texts.Add(text);
            return texts.Count - 1;
        }
    });

    public override void PutTextsBack(string?[] texts)
    {
        base.PutTextsBack(texts);
        foreach (var (c, clip) in (Clips ?? []).Index())
        {
            foreach (var (t, track) in clip.TextTracks.Index())
                track.SetTexts([.. (TrackTextMap?.ElementAtOrDefault(c)?.ElementAtOrDefault(t) ?? []).Select(texts.ElementAtOrDefault).DefaultIfEmpty()]);
            foreach (var (s, subtitle) in clip.Subtitles.Index())
                subtitle.Text = TextAt(SubtitleMap?.ElementAtOrDefault(c), s);
        }

        foreach (var (r, role) in Roles.Index())
            role.AvatarActorName = TextAt(AvatarNameMap, r);

        string? TextAt(int[]? places, int index) => index < places?.Length ? texts.ElementAtOrDefault(places[index]) : null;
    }

    /// <summary>
    /// Runs a function while all elements have the state that they have when the movie begins. Otherwise they have the state of the clip that was
    /// shown last, on which the stored document must not depend.
    /// </summary>
    public T AtBeginning<T>(Func<T> work)
    {
        var present = Elements;
        Elements = present is null ? null : ElementsAtBeginning(present);
        try
        {
            return work();
        }
        finally
        {
            Elements = present;
        }
    }

    /// <summary>Returns the elements in their first state: as in the first clip that shows them, or else in the first with data about them.</summary>
    private List<UGCElementModel> ElementsAtBeginning(List<UGCElementModel> present)
    {
        var beginnings = (Clips ?? []).SelectMany(clip => clip.Tracks.GroupBy(track => track.ElementId))
            .Where(tracks => tracks.Any(track => track is not VisibilityTrackModel))
            .GroupBy(tracks => tracks.Key)
            .ToDictionary(clips => clips.Key, clips => clips.FirstOrDefault(Show) ?? clips.First());

        return present.ConvertAll(element =>
        {
            var tracks = beginnings.GetValueOrDefault(element.Id);
            if (element is AvatarElementModel && (tracks is null || !Show(tracks)))
                return AtBeginning(element, [.. (tracks ?? Enumerable.Empty<TrackModel>()).Where(track => track is not CarriableTrackModel), new MoodTrackModel(), new MoodStateTrackModel()]);
            return tracks is null ? element : AtBeginning(element, tracks);
        });
    }

    /// <summary>Whether a clip shows the element of these tracks. If it was removed from the clip, its other tracks are still there.</summary>
    private static bool Show(IEnumerable<TrackModel> tracks) => !tracks.Any(track => track is VisibilityTrackModel { Value: false });

    private static UGCElementModel AtBeginning(UGCElementModel element, IEnumerable<TrackModel> tracks)
    {
        var copy = element.Copy();
        if (copy is AvatarElementModel avatar)
            avatar.Carriable = new AvatarCarriableModel();
        foreach (var track in tracks)
            track.ShowStartIn(copy);
        return copy;
    }
}
