namespace Vyx2.Shops;

/// <summary>A part of a frame that follows its shop when that slides, by a multiple of the way.</summary>
[Authored]
public sealed class TweeningObject
{
    public RectTransform RectTransform { get; init; } = null!;

    public float Multiplier { get; init; } = 1f;
}
