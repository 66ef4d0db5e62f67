namespace Engine.Skeletons;

/// <summary>An animation that was started on a track.</summary>
public sealed class TrackEntry
{
    private double trackTime;

    internal TrackEntry(int trackIndex, SkeletonClip animation, bool loop)
    {
        TrackIndex = trackIndex;
        Animation = animation;
        Loop = loop;
    }

    /// <summary>Raised when the animation reaches its end; if it loops, in every round.</summary>
    public event Action<TrackEntry>? Completed;

    /// <summary>Raised when the entry is replaced or stopped, just before <see cref="Ended"/>.</summary>
    public event Action<TrackEntry>? Interrupted;

    /// <summary>Raised once, when the entry has left its track for whatever reason.</summary>
    public event Action<TrackEntry>? Ended;

    public int TrackIndex { get; }

    public SkeletonClip Animation { get; }

    public bool Loop { get; }

    /// <summary>Seconds played in all rounds together, which may amount to days. Setting it raises no events for the skipped time.</summary>
    public double TrackTime
    {
        get => trackTime;
        set => (trackTime, HasAdvanced) = (value, false);
    }

    public float TimeScale { get; set; } = 1f;

    internal bool HasAdvanced { get; private set; }

    internal bool HasFailed { get; set; }

    internal bool IsOver => !Loop && trackTime >= Animation.Duration;

    internal float AnimationTime => (float)(Loop && Animation.Duration > 0f ? trackTime % Animation.Duration : Math.Min(trackTime, Animation.Duration));

    internal void Advance(float seconds) => (trackTime, HasAdvanced) = (trackTime + seconds, true);

    internal void RaiseCompleted() => Completed?.Invoke(this);

    internal void RaiseInterrupted() => Interrupted?.Invoke(this);

    internal void RaiseEnded() => Ended?.Invoke(this);
}
