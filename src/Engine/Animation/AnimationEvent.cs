namespace Engine.Animation;

/// <summary>
/// Calls a public method by name on the components of the animator's object. The method's
/// parameter type decides which value it gets.
/// </summary>
[Authored]
public sealed class AnimationEvent
{
    public float Time { get; set; }

    public string Call { get; set; } = "";

    public string Text { get; set; } = "";

    public float Number { get; set; }

    /// <summary>An object to pass to the method. Code sets it, for all animators that play the clip.</summary>
    [NotAuthored]
    public object? Reference { get; set; }
}
