namespace Vyx2.Avatars;

/// <summary>The names of the animations by which an avatar takes a pose, holds it and leaves it.</summary>
[Authored]
public sealed class AnimationsInOut
{
    public string AnimationIn { get; init; } = "";

    public string AnimationIdle { get; init; } = "";

    public string AnimationOut { get; init; } = "";
}
