namespace Engine.Animation;

/// <summary>A state of an animator. It plays one clip, or none.</summary>
[Authored]
public sealed class AnimatorState
{
    private string name = "";

    public string Name
    {
        get => name;
        set
        {
            name = value;
            Hash = Animator.Hash(value);
        }
    }

    /// <summary>The name of the clip; empty for a state that plays nothing.</summary>
    public string Clip { get; set; } = "";

    public float Speed { get; set; } = 1f;

    public List<AnimatorTransition> Transitions { get; set; } = [];

    /// <summary>Class names of <see cref="StateBehaviour"/>s; every animator creates its own instances.</summary>
    public List<string> Behaviours { get; set; } = [];

    internal int Hash { get; private set; } = Animator.Hash("");

    internal AnimationClip? Motion { get; set; }

    /// <summary>Seconds that the clip takes once at the speed of this state.</summary>
    internal float Length => Motion is null || Speed <= 0f ? 0f : Motion.Duration / Speed;
}
