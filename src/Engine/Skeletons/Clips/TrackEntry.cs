namespace Engine.Skeletons;

/// <summary>One play of an animation on a track.</summary>
public sealed class TrackEntry
{
    private double trackTime;

    internal TrackEntry(int trackIndex, SkeletonClip animation, bool loop)
    {
        TrackIndex = trackIndex;
        Animation = animation;
        Loop = loop;
    }

    /// <summary>The animation has reached its end; one that loops does so in every round.</summary>
    public event Action<TrackEntry>? Completed;

    /// <summary>The entry was replaced or stopped; <see cref="Ended"/> follows.</summary>
    public event Action<TrackEntry>? Interrupted;

    /// <summary>The entry has left its track. Raised once.</summary>
    public event Action<TrackEntry>? Ended;

    public int TrackIndex { get; }

    public SkeletonClip Animation { get; }

    public bool Loop { get; }

    /// <summary>Seconds played, over all rounds, which may be days. Setting it passes no events.</summary>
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
