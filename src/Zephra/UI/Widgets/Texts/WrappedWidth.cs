using Engine.Text;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Lets a text ask for no more than its lines take once they are wrapped, so that a bubble lies close around them.</summary>
internal sealed class WrappedWidth : Component, ILayoutElement
{
    /// <summary>Keeps rounding from wrapping the text once more.</summary>
    private const float Slack = 5f;

    private TextGraphic? text;

    /// <summary>The widest that the text may get; 0 for any width.</summary>
    public Func<float> Room { get; set; } = static () => 0f;

    int ILayoutElement.LayoutPriority => 1;

    float ILayoutElement.MinSize(int axis) => -1f;

    float ILayoutElement.PreferredSize(int axis)
    {
        if (axis == 1)
            return -1f;

        text ??= SceneObject.Get<TextGraphic>()!;
        return text.GetPreferredSize(MathF.Max(0f, Room()), 0f).X + Slack;
    }

    float ILayoutElement.FlexibleSize(int axis) => -1f;
}
