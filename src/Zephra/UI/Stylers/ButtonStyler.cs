/*
 * Spreads one button style over the background, icon, text, button and click sound of a template,
 * skipping parts that are not alive. Setting StyleData on a nested styler makes it restyle its own
 * graphic, and Show then fits that part into its parent.
 */
using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

public sealed class ButtonStyler : BaseStyler<ButtonStyleData>
{
    /// <summary>The button to style; by default the one on the same object.</summary>
    [Authored]
    private Button? Button { get; set; }

    [Authored]
    private ImageStyler? Background { get; set; }

    [Authored]
    private ImageStyler? Icon { get; set; }

    [Authored]
    private TextStyler? Text { get; set; }

    [Authored]
    private ButtonSoundStyleHandler? SoundHandler { get; set; }

    protected override void ApplyStyleData(ButtonStyleData data)
    {
        if (Background.IsAlive())
        {
            // A background that is not shown stays active, because it receives the clicks.
            Background.SetImageVisible(data.ShowBackground);
            if (data.ShowBackground)
                Show(Background, data.GetBackgroundStyleData(), data.BackgroundPadding);
        }

        // Icon and text are switched off as whole objects, unlike the background. Their style and
        // padding are set only while shown, so hidden ones keep earlier values.
        Icon.OrNull()?.SceneObject.SetActive(data.ShowIcon);
        if (data.ShowIcon)
            Show(Icon, data.GetIconStyleData(), data.IconPadding);
        Text.OrNull()?.SceneObject.SetActive(data.ShowText);
        if (data.ShowText)
            Show(Text, data.GetTextStyleData(), data.TextPadding);
        if ((Button.OrNull() ?? SceneObject.Get<Button>()) is { } button)
            data.ApplyTo(button);
        // The handler reads SoundStyle at each click, so replacing it needs no new subscription,
        // and null makes the clicks silent.
        if (SoundHandler.IsAlive())
            SoundHandler.SoundStyle = data.ClickSound;
    }

    private static void Show<T>(BaseStyler<T>? part, T data, Vector4 padding)
        where T : StyleData, new()
    {
        if (!part.IsAlive())
            return;

        part.StyleData = data;
        part.RectTransform.FitToParentWithRelativePadding(padding);
    }
}
