using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Plays one clip of a movie, and keeps the clip's stored data up to date when its tracks change.</summary>
public sealed class MovieClip : ITimeSetter
{
    private static readonly TrackFactory Factory = new();

    private PlaybackState playbackState;
    private bool hasMusic;

    /// <summary>Creates the tracks without elements. The caller has to set their elements.</summary>
    public MovieClip(MovieClipModel model)
    {
        Model = model;
        Tracks = [.. model.Tracks.Select(Factory.Create).OfType<Track>()];
    }

    public event Action<MovieClip>? OnTextureChanged;

    public event Action<MovieClip>? OnDurationChanged;

    public event Action<MovieClip>? OnClipPlaying;

    /// <summary>Raised before the elements go to their start.</summary>
    public event Action<MovieClip>? OnClipGoingToStart;

    /// <summary>Raised with whether the clip has music, when that has changed.</summary>
    public event Action<bool>? OnClipMusicChanged;

    /// <summary>Called by the timeline with the clip's new index.</summary>
    public Action<int>? OnClipIndexChanged { get; set; }

    public Texture? CurrentTexture { get; private set; }

    public List<Track> Tracks { get; }

    public MovieClipModel Model { get; }

    /// <summary>How far the clip has played, in seconds.</summary>
    public float Elapsed { get; private set; }

    /// <summary>The tracks whose elements still exist.</summary>
    private IEnumerable<Track> PlayableTracks => Tracks.Where(track => track.Element is not null);

    /// <summary>Plays the clip. Ends when the clip has ended or was stopped.</summary>
    /// <param name="token">Stops the clip when cancelled.</param>
    /// <param name="onInitialStatesSet">Called when all elements are in their first state.</param>
    public async Task Play(CancellationToken token, Action<MovieClip>? onInitialStatesSet = null)
    {
        OnClipPlaying?.Invoke(this);
        if (playbackState == PlaybackState.Playing)
            Stop();

        (Elapsed, playbackState) = (0f, PlaybackState.Playing);
        foreach (var track in PlayableTracks)
            track.Play(Model.Duration);
        EmptyHands();
        onInitialStatesSet?.Invoke(this);
        while (Elapsed < Model.Duration || playbackState == PlaybackState.Paused)
        {
            await App.Loop.EndOfFrame(token);
            if (playbackState == PlaybackState.Stopped)
                return;

            if (playbackState != PlaybackState.Paused)
                Elapsed += App.Clock.DeltaTime;
        }

        (Elapsed, playbackState) = (Model.Duration, PlaybackState.Ended);
    }

    public void Stop()
    {
        playbackState = PlaybackState.Stopped;
        Tracks.ForEach(track => track.Stop());
    }

    public void Pause()
    {
        playbackState = PlaybackState.Paused;
        Tracks.ForEach(track => track.Pause());
    }

    public void Resume()
    {
        if (playbackState == PlaybackState.Playing)
            Stop();
        playbackState = PlaybackState.Playing;
        Tracks.ForEach(track => track.Resume());
    }

    public void GoToStart()
    {
        Elapsed = 0f;
        OnClipGoingToStart?.Invoke(this);
        foreach (var track in PlayableTracks)
            track.GoToStart();
        EmptyHands();
    }

    public void GoToEnd()
    {
        Elapsed = Model.Duration;
        foreach (var track in PlayableTracks)
            track.GoToEnd();
    }

    public float GetDuration() => Model.Duration;

    public void SetTime(float time)
    {
        if (Maths.Same(time, Model.Duration))
            return;

        Model.Duration = time;
        OnDurationChanged?.Invoke(this);
    }

    public void UpdateSnapshot(Texture? texture)
    {
        CurrentTexture = texture;
        OnTextureChanged?.Invoke(this);
    }

    /// <param name="trackModel">The new track's data, which belongs to the element from now on.</param>
    /// <param name="element">The element to which the track applies.</param>
    /// <param name="ignoreIfExists">Whether to keep an existing track of the same kind instead.</param>
    public void AddTrack(TrackModel trackModel, UGCElement element, bool ignoreIfExists)
    {
        if (!ignoreIfExists || !Tracks.Exists(track => track.Element == element && track.GetModel().GetType() == trackModel.GetType()))
            AddTrack(trackModel, element);
    }

    public Track? AddTrack(TrackModel trackModel, UGCElement element)
    {
        if (Factory.Create(trackModel, element) is not { } track)
            return null;

        Tracks.Add(track);
        Model.Tracks.Add(trackModel);
        CheckMusic(track);
        return track;
    }

    public void RemoveTrack(Track track)
    {
        Remove(track);
        CheckMusic(track);
    }

    public void RemoveTracks(IEnumerable<Track> tracks)
    {
        foreach (var track in tracks.ToList())
            Remove(track);
        CheckMusic();
    }

    /// <summary>Sets the clip's subtitle and replaces an existing one.</summary>
    public void AddSubtitle(SubtitleModel subtitle)
    {
        if (Model.Subtitles.Count > 0)
            Model.Subtitles[0] = subtitle;
        else
            Model.Subtitles.Add(subtitle);
    }

    public void RemoveSubtitle() => Model.Subtitles.Clear();

    /// <summary>Whether somebody speaks. A line in which nothing is written yet does not count.</summary>
    public bool HasSubtitles() => !string.IsNullOrWhiteSpace(GetSubtitle()?.Text);

    public SubtitleModel? GetSubtitle() => Model.Subtitles.FirstOrDefault();

    public bool IsSubtitleCurrentActor(int actorElementId) => GetSubtitle()?.ActorElementId == actorElementId;

    public bool GetHasMusic() => Tracks.Exists(track => track is VisibilityTrack { Visible: true, IsOfMusic: true });

    /// <summary>Finds out again whether the clip has music. Also call this after the tracks have got their elements.</summary>
    public void CheckMusic()
    {
        var hadMusic = hasMusic;
        hasMusic = GetHasMusic();
        if (hasMusic != hadMusic)
            OnClipMusicChanged?.Invoke(hasMusic);
    }

    private void CheckMusic(Track track)
    {
        if (track is VisibilityTrack { IsOfMusic: true })
            CheckMusic();
    }

    private void Remove(Track track)
    {
        Tracks.Remove(track);
        Model.Tracks.Remove(track.GetModel());
    }

    /// <summary>Removes items from the hands of avatars that carry nothing in this clip, but did in another one.</summary>
    private void EmptyHands()
    {
        foreach (var avatar in Tracks.OfType<MoodTrack>().Select(track => track.Element).OfType<AvatarElement>())
        {
            if (!Tracks.Exists(track => track is CarriableTrack && track.Element == avatar))
                CarriableTrack.Carry(avatar, null);
        }
    }
}
