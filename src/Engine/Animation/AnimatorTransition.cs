namespace Engine.Animation;

/// <summary>A way from one state to another.</summary>
[Authored]
public sealed class AnimatorTransition
{
    public string To { get; set; } = "";

    /// <summary>All of them must hold. Without any, the transition waits for the end of the clip.</summary>
    public List<AnimatorCondition> When { get; set; } = [];

    /// <summary>Whether the clip must have played to its end besides.</summary>
    public bool AfterEnd { get; set; }

    internal AnimatorState Target { get; set; } = null!;
}
