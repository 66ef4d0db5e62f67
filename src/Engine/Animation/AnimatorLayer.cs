namespace Engine.Animation;

/// <summary>A group of states, one of which plays at a time; all layers play at once. The first state is the initial one.</summary>
[Authored]
public sealed class AnimatorLayer
{
    public string Name { get; set; } = "";

    public List<AnimatorState> States { get; set; } = [];

    public List<AnimatorTransition> FromAnyState { get; set; } = [];
}
