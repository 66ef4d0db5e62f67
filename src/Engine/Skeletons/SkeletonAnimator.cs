namespace Engine.Skeletons;

/// <summary>Holds a skeleton and plays animations on it. A <see cref="SkeletonRenderer"/> on the same object shows it.</summary>
public sealed class SkeletonAnimator : Component
{
    private AnimationTracks? tracks;

    /// <summary>An animation asked for something that the skeleton has not: its name, and what is wrong.</summary>
    public event Action<string, string>? AnimationFailed;

    /// <summary>Another asset makes a new skeleton and new tracks.</summary>
    public SkeletalJsonAsset? Asset
    {
        get;
        set
        {
            if (value != field)
                (field, tracks) = (value, null);
        }
    }

    /// <summary>Units of the world for one of the file; counts when the skeleton is made.</summary>
    public float Scale { get; set; } = 0.003f;

    /// <summary>Plays on track 0 from the beginning.</summary>
    public string? StartAnimation { get; set; }

    public bool Loops { get; set; } = true;

    /// <summary>Multiplies the time scales of the tracks and their entries.</summary>
    public float TimeScale { get; set; } = 1f;

    /// <summary>There as soon as it is asked for, whatever the order of components.</summary>
    public Skeleton Skeleton => Tracks.Skeleton;

    public AnimationTracks Tracks => tracks ??= CreateTracks();

    /// <summary>What plays on track 0.</summary>
    public string? AnimationName => tracks?.GetCurrent(0)?.Animation.Name;

    protected override void OnAnimation()
    {
        if (Asset is not null)
            Tracks.Update((float)App.Clock.DeltaTime * TimeScale);
    }

    private AnimationTracks CreateTracks()
    {
        var created = new AnimationTracks(new Skeleton(Asset ?? throw new InvalidOperationException($"{this} has no asset."), Scale));
        created.Failed += (animation, message) => AnimationFailed?.Invoke(animation, message);
        if (!string.IsNullOrEmpty(StartAnimation))
            created.SetAnimation(0, StartAnimation, Loops);
        return created;
    }
}
