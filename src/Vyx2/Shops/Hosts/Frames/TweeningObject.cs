namespace Vyx2.Shops;

/// <summary>A part of the screen that moves when the shop slides. Its distance is the shop's distance times the multiplier.</summary>
[Authored]
public sealed class TweeningObject
{
    public RectTransform RectTransform { get; init; } = null!;

    public float Multiplier { get; init; } = 1f;
}
