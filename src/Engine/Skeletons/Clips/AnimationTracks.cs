namespace Engine.Skeletons;

/// <summary>
/// Plays animations on numbered tracks. Higher tracks override lower ones, without cross-fading. A call that
/// changes the tracks raises its events just before it returns, so that handlers may change the tracks again.
/// </summary>
public sealed class AnimationTracks(Skeleton skeleton)
{
    private readonly List<Track> tracks = [];
    private readonly List<SkeletonClip> toUndo = [];
    private readonly Queue<(Notice Kind, TrackEntry Entry, SkeletonEvent? Event)> notices = [];
    private bool isNotifying;

    public event Action<TrackEntry, SkeletonEvent>? EventReached;

    /// <summary>
    /// Raised if an animation uses something that the skeleton lacks, with its name and a
    /// description. This happens once per entry, which plays on.
    /// </summary>
    public event Action<string, string>? Failed;

    private enum Notice
    {
        Event,
        Completed,
        Interrupted,
        Ended,
    }

    public Skeleton Skeleton => skeleton;

    /// <summary>A speed factor for all tracks; 0 pauses them.</summary>
    public float TimeScale { get; set; } = 1f;

    /// <summary>Whether all animations are shown at their best moments. They go on from where they are.</summary>
    public bool ShowsBestMoments { get; set; }

    public TrackEntry? GetCurrent(int track) => track >= 0 && track < tracks.Count ? tracks[track].Entry : null;

    /// <returns>Null if the skeleton has no such animation; the track then plays on.</returns>
    public TrackEntry? SetAnimation(int track, string name, bool loop) => skeleton.FindAnimation(name) is { } clip ? SetAnimation(track, clip, loop) : null;

    /// <summary>
    /// Starts an animation on a track, in place of the present one. If it does not loop, it ends
    /// by itself and its last pose remains.
    /// </summary>
    public TrackEntry SetAnimation(int track, SkeletonClip animation, bool loop)
    {
        while (tracks.Count <= track)
            tracks.Add(new Track());

        Empty(tracks[track]);
        var entry = tracks[track].Entry = new TrackEntry(track, animation, loop);
        Notify();
        return entry;
    }

    /// <summary>Stops a track. The next <see cref="Apply"/> returns everything that it has animated to the setup pose.</summary>
    public void SetEmptyAnimation(int track)
    {
        if (track >= 0 && track < tracks.Count)
            Empty(tracks[track]);
        Notify();
    }

    public void SetEmptyAnimations()
    {
        foreach (var track in tracks)
            Empty(track);
        Notify();
    }

    /// <summary>Advances all tracks by the given seconds and applies them to the skeleton.</summary>
    public void Update(float seconds)
    {
        foreach (var track in tracks)
        {
            if (track.Entry is { } entry && seconds * TimeScale * entry.TimeScale is > 0f and var passed)
                Advance(entry, passed);
        }

        Apply();
        foreach (var track in tracks)
        {
            if (track.Entry is not { IsOver: true, HasAdvanced: true } entry)
                continue;

            (track.Entry, track.Finished) = (null, entry.Animation);
            notices.Enqueue((Notice.Ended, entry, null));
        }

        Notify();
    }

    /// <summary>Applies the present state of all tracks to the skeleton. Bones and slots that no animation changes are left alone.</summary>
    public void Apply()
    {
        foreach (var clip in toUndo)
            clip.Undo(skeleton);
        toUndo.Clear();

        // Last poses are applied again every time, so that they survive a reset of the skeleton,
        // and first, so that playing animations override them.
        foreach (var track in tracks)
            track.Finished?.Apply(skeleton, track.Finished.Duration);

        for (var i = 0; i < tracks.Count; i++)
        {
            if (tracks[i].Entry is not { } entry || entry.Animation.Apply(skeleton, ShowsBestMoments ? entry.Animation.BestMoment : entry.AnimationTime) is not { } missing || entry.HasFailed)
                continue;

            entry.HasFailed = true;
            Failed?.Invoke(entry.Animation.Name, $"The skeleton lacks \"{missing}\", or a state of it.");
        }
    }

    private void Empty(Track track)
    {
        if ((track.Entry?.Animation ?? track.Finished) is { } played)
            toUndo.Add(played);
        if (track.Entry is { } entry)
        {
            notices.Enqueue((Notice.Interrupted, entry, null));
            notices.Enqueue((Notice.Ended, entry, null));
        }

        (track.Entry, track.Finished) = (null, null);
    }

    private void Advance(TrackEntry entry, float seconds)
    {
        var (from, isFirst, duration) = (entry.TrackTime, !entry.HasAdvanced, entry.Animation.Duration);
        entry.Advance(seconds);
        var to = entry.TrackTime;
        var repeats = entry.Loop && duration > 0f;
        var (firstRound, lastRound) = repeats ? ((int)(from / duration), (int)(to / duration)) : (0, 0);

        // After a long stall, only the last two rounds count. Otherwise the sounds of all missed rounds would play at once.
        for (var round = Math.Max(firstRound, lastRound - 1); round <= lastRound; round++)
        {
            foreach (var reached in entry.Animation.Events)
            {
                var time = (double)round * duration + reached.Time;
                if ((time > from || (isFirst && time == from)) && time <= to)
                    notices.Enqueue((Notice.Event, entry, reached));
            }
        }

        if (repeats ? lastRound > firstRound : entry.IsOver || (entry.Loop && isFirst))
            notices.Enqueue((Notice.Completed, entry, null));
    }

    private void Notify()
    {
        if (isNotifying)
            return;

        isNotifying = true;
        while (notices.TryDequeue(out var notice))
        {
            try
            {
                Raise(notice.Kind, notice.Entry, notice.Event);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }

        isNotifying = false;
    }

    private void Raise(Notice kind, TrackEntry entry, SkeletonEvent? reached)
    {
        switch (kind)
        {
            case Notice.Event:
                EventReached?.Invoke(entry, reached!);
                break;
            case Notice.Completed:
                entry.RaiseCompleted();
                break;
            case Notice.Interrupted:
                entry.RaiseInterrupted();
                break;
            default:
                entry.RaiseEnded();
                break;
        }
    }

    private sealed class Track
    {
        public TrackEntry? Entry { get; set; }

        /// <summary>The last animation, if it has ended by itself and its last pose still applies.</summary>
        public SkeletonClip? Finished { get; set; }
    }
}
