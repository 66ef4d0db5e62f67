using Engine.UI;

namespace Zephra.UI;

/// <summary>A row of renderers whose padding and spacing can be set by code.</summary>
public sealed class ZephraSubcategoryBar : ItemRendererView
{
    [Authored]
    private LineGroup layoutGroup = null!;

    public Padding SetPadding(Padding offset) => layoutGroup.Padding = offset;

    public float SetSpacing(float horizontalSpacing) => layoutGroup.Spacing = horizontalSpacing;
}
