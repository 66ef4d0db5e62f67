namespace Engine.Animation;

/// <summary>A change from one state to another, taken when its conditions are met.</summary>
[Authored]
public sealed class AnimatorTransition
{
    public string To { get; set; } = "";

    /// <summary>The conditions, all of which must be met. If there are none, the transition waits for the end of the clip.</summary>
    public List<AnimatorCondition> When { get; set; } = [];

    /// <summary>Whether the clip must also have played to its end.</summary>
    public bool AfterEnd { get; set; }

    internal AnimatorState Target { get; set; } = null!;
}
