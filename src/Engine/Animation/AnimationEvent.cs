namespace Engine.Animation;

/// <summary>Calls a public method of the components beside the animator; its parameter chooses what it gets.</summary>
[Authored]
public sealed class AnimationEvent
{
    public float Time { get; set; }

    public string Call { get; set; } = "";

    public string Text { get; set; } = "";

    public float Number { get; set; }

    /// <summary>Set by code, for all animators that play the clip.</summary>
    [NotAuthored]
    public object? Reference { get; set; }
}
