/*
 * Passes the parts of an input field style to the nested stylers for background, text and
 * placeholder, then fits the field's viewport into its parent with the style's padding. Nested
 * stylers apply their data as soon as it is set, and parts that are not alive are skipped.
 */
using Engine.UI;

namespace Zephra.UI;

public sealed class InputFieldStyler : BaseStyler<InputFieldStyleData>
{
    /// <summary>The input field to style; by default the one on the same object.</summary>
    [Authored]
    private InputField? InputField { get; set; }

    [Authored]
    private ImageStyler? Background { get; set; }

    [Authored]
    private TextStyler? Placeholder { get; set; }

    [Authored]
    private TextStyler? Text { get; set; }

    protected override void ApplyStyleData(InputFieldStyleData data)
    {
        if (Background.IsAlive())
            Background.StyleData = data.GetBackgroundStyleData();
        if (Text.IsAlive())
            Text.StyleData = data.GetTextStyleData();
        if (Placeholder.IsAlive())
            Placeholder.StyleData = data.GetPlaceholderStyleData();
        (InputField.OrNull() ?? SceneObject.Get<InputField>())?.Viewport.OrNull()?.FitToParentWithRelativePadding(data.Padding);
    }
}
