using Engine.Text;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Makes a text ask only for the width of its longest wrapped line, so that a bubble fits closely around it.</summary>
internal sealed class WrappedWidth : Component, ILayoutElement
{
    /// <summary>Extra width, so that rounding does not wrap the text once more.</summary>
    private const float Slack = 5f;

    private TextGraphic? text;

    /// <summary>Returns the greatest width that the text may have; 0 for no limit.</summary>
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
