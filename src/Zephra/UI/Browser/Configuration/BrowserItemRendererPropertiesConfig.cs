using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>How the items of a category stand in their grid.</summary>
public sealed class BrowserItemRendererPropertiesConfig : ConfigAsset
{
    [Authored]
    private PerDevice<Padding> Padding { get; set; }

    [Authored]
    private PerDevice<float> AspectRatio { get; set; } = new(1f);

    [Authored]
    private PerDevice<Vector2> Spacing { get; set; }

    [Authored]
    private PerDevice<bool> UseFixedGrid { get; set; }

    [Authored]
    private PerDevice<float> MinWidth { get; set; } = new(1f);

    [Authored]
    private PerDevice<int> FixedGridCount { get; set; } = new(1);

    /// <summary>Width over height.</summary>
    public float ItemGridRendererAspectRatio => AspectRatio.Value;

    /// <summary>There are as many columns as fit with this width.</summary>
    public float ItemGridRendererMinWidth => MinWidth.Value;

    /// <summary>Whether the grid has a number of columns of its own, however wide it is.</summary>
    public bool UseFixedGridDivderCount => UseFixedGrid.Value;

    public int FixedGridDividerCount => FixedGridCount.Value;

    public Padding ItemGridRendererPadding => Padding.Value;

    public Vector2 ItemGridRendererSpacing => Spacing.Value;
}
