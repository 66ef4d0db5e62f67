/*
 * Spreads one toggle style over the background, icon and text of a template through their nested
 * stylers, skipping parts that are not alive.
 */
namespace Zephra.UI;

public sealed class ToggleStyler : BaseStyler<ToggleStyleData>
{
    [Authored]
    private ImageStyler? Background { get; set; }

    [Authored]
    private ImageStyler? Icon { get; set; }

    [Authored]
    private TextStyler? Text { get; set; }

    protected override void ApplyStyleData(ToggleStyleData data)
    {
        if (Background.IsAlive())
            Background.StyleData = data.GetBackgroundStyleData();
        if (Icon.IsAlive())
        {
            // A hidden icon gets no new style and keeps its earlier one.
            Icon.SceneObject.SetActive(data.ShowIcon);
            if (data.ShowIcon)
                Icon.StyleData = data.GetIconStyleData();
        }

        if (!Text.IsAlive())
            return;

        // Without a live text style reference the text keeps its present look, but its padding is
        // still set below.
        if (data.TextStyleReference.IsAlive())
            Text.StyleData = data.TextStyleReference.Data;
        Text.RectTransform.FitToParentWithRelativePadding(data.TextPadding);
    }
}
