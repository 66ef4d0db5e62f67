namespace Engine.Animation;

/// <summary>States of which one plays at a time, beside those of other layers. The first one is the start.</summary>
[Authored]
public sealed class AnimatorLayer
{
    public string Name { get; set; } = "";

    public List<AnimatorState> States { get; set; } = [];

    public List<AnimatorTransition> FromAnyState { get; set; } = [];
}
