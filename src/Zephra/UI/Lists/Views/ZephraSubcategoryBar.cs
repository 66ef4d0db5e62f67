using Engine.UI;

namespace Zephra.UI;

/// <summary>A line of renderers whose gaps code can set.</summary>
public sealed class ZephraSubcategoryBar : ItemRendererView
{
    [Authored]
    private LineGroup layoutGroup = null!;

    public Padding SetPadding(Padding offset) => layoutGroup.Padding = offset;

    public float SetSpacing(float horizontalSpacing) => layoutGroup.Spacing = horizontalSpacing;
}
