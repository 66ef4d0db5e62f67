using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>The grid layout of a category's items.</summary>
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

    /// <summary>Width of an item divided by its height.</summary>
    public float ItemGridRendererAspectRatio => AspectRatio.Value;

    /// <summary>The smallest width of an item; the grid gets as many columns as fit.</summary>
    public float ItemGridRendererMinWidth => MinWidth.Value;

    /// <summary>Whether the number of columns is fixed instead of following from the grid's width.</summary>
    public bool UseFixedGridDivderCount => UseFixedGrid.Value;

    public int FixedGridDividerCount => FixedGridCount.Value;

    public Padding ItemGridRendererPadding => Padding.Value;

    public Vector2 ItemGridRendererSpacing => Spacing.Value;
}
