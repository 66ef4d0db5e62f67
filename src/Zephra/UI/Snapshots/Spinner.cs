namespace Zephra.UI;

/// <summary>Turns a picture clockwise while something loads.</summary>
public sealed class Spinner : Component
{
    /// <summary>The rectangle to turn; by default the object's own.</summary>
    [Authored]
    private RectTransform? Target { get; set; }

    /// <summary>Degrees per second.</summary>
    [Authored]
    private float RotationSpeed { get; set; } = 120f;

    protected override void OnFrame()
    {
        var target = Target.OrNull() ?? RectTransform;
        target.LocalEuler = target.LocalEuler with { Z = target.LocalEuler.Z - RotationSpeed * App.Clock.DeltaTime };
    }
}
