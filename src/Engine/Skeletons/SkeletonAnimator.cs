namespace Engine.Skeletons;

/// <summary>Holds a skeleton and plays animations on it. A <see cref="SkeletonRenderer"/> on the same object shows it.</summary>
public sealed class SkeletonAnimator : Component
{
    private AnimationTracks? tracks;

    /// <summary>Raised if an animation uses something that the skeleton lacks, with the animation's name and a description of the problem.</summary>
    public event Action<string, string>? AnimationFailed;

    /// <summary>The asset to create the skeleton from. Changing it leads to a new skeleton with new animation tracks.</summary>
    public SkeletalJsonAsset? Asset
    {
        get;
        set
        {
            if (value != field)
                (field, tracks) = (value, null);
        }
    }

    /// <summary>World units per unit of the skeleton file. Only the value at the creation of the skeleton counts.</summary>
    public float Scale { get; set; } = 0.003f;

    /// <summary>The name of an animation that starts on track 0 as soon as the skeleton is created.</summary>
    public string? StartAnimation { get; set; }

    public bool Loops { get; set; } = true;

    /// <summary>A speed factor for all animations, in addition to the time scales of the tracks and their entries.</summary>
    public float TimeScale { get; set; } = 1f;

    /// <summary>The skeleton. It is created on first use, so the order of components does not matter.</summary>
    public Skeleton Skeleton => Tracks.Skeleton;

    public AnimationTracks Tracks => tracks ??= CreateTracks();

    /// <summary>The name of the animation on track 0; null if none is playing.</summary>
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
