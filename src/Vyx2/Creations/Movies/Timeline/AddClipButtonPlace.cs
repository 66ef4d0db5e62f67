namespace Vyx2.Creations;

/// <summary>Keeps the button for a new clip behind the last clip, or at the right edge of the timeline if the last clip is out of view.</summary>
public sealed class AddClipButtonPlace : Component
{
    /// <summary>The object behind the last clip. The button stands at its position if there is room.</summary>
    public RectTransform EndOfClips { get; set; } = null!;

    /// <summary>The visible part of the timeline. The button never goes beyond its right edge.</summary>
    public RectTransform Viewport { get; set; } = null!;

    /// <summary>Runs after the clips have been laid out and scrolled.</summary>
    protected override void OnLateFrame()
    {
        var parent = Transform.Parent!;
        var (wanted, furthest) = (parent.WorldToLocalPoint(EndOfClips.Position).X, parent.WorldToLocalPoint(Viewport.LocalToWorldPoint(new(Viewport.Area.XMax, 0f, 0f))).X);
        var left = MathF.Min(wanted, furthest);
        Transform.LocalPosition = Transform.LocalPosition with { X = left };
    }
}
