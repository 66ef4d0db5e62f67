namespace Engine.Animation;

/// <summary>What an animator does at a time: play a clip, or nothing.</summary>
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

    /// <summary>The name of the clip; empty for a state that only waits.</summary>
    public string Clip { get; set; } = "";

    public float Speed { get; set; } = 1f;

    public List<AnimatorTransition> Transitions { get; set; } = [];

    /// <summary>Class names of <see cref="StateBehaviour"/>s; every animator has its own.</summary>
    public List<string> Behaviours { get; set; } = [];

    internal int Hash { get; private set; } = Animator.Hash("");

    internal AnimationClip? Motion { get; set; }

    /// <summary>Seconds that one run of the state takes.</summary>
    internal float Length => Motion is null || Speed <= 0f ? 0f : Motion.Duration / Speed;
}
