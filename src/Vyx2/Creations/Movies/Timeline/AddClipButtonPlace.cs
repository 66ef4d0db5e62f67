namespace Vyx2.Creations;

/// <summary>Lets the button for a new clip follow the last clip, as long as that can be seen.</summary>
public sealed class AddClipButtonPlace : Component
{
    /// <summary>The left edge is where the button would like to stand.</summary>
    public RectTransform EndOfClips { get; set; } = null!;

    /// <summary>The button never goes beyond its right edge.</summary>
    public RectTransform Viewport { get; set; } = null!;

    /// <summary>After the layout of the clips and whatever scrolls them.</summary>
    protected override void OnLateFrame()
    {
        var parent = Transform.Parent!;
        var (wanted, furthest) = (parent.WorldToLocalPoint(EndOfClips.Position).X, parent.WorldToLocalPoint(Viewport.LocalToWorldPoint(new(Viewport.Area.XMax, 0f, 0f))).X);
        var left = MathF.Min(wanted, furthest);
        Transform.LocalPosition = Transform.LocalPosition with { X = left };
    }
}
