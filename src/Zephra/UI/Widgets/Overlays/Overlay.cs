/*
 * Draws a style on the image of its object and reports presses of its button through Clicked.
 * Assigning Style moves the UpdateStyle registration from the old style to the new one, so that
 * later changes to the style redraw the image. OnCreated has to run first, because UpdateStyle
 * uses the image found there.
 */
using Engine.UI;

namespace Zephra.UI;

/// <summary>A picture between a panel and the rest of the screen. It receives the clicks that miss the panel.</summary>
public sealed class Overlay : Component
{
    private ZephraImage image = null!;
    private Button button = null!;
    private ImageStyle? style;

    public event Action<Overlay>? Clicked;

    [NotAuthored]
    public ImageStyle? Style
    {
        get => style.OrNull();
        set
        {
            if (value == style)
                return;

            style.OrNull()?.UnregisterToChange(UpdateStyle);
            style = value;
            style?.RegisterToChange(UpdateStyle);
            UpdateStyle(null);
        }
    }

    protected override void OnCreated()
    {
        image = this.GetOrAdd<ZephraImage>();
        button = this.GetOrAdd<Button>();
        button.Colors = new StateValues<Color>(Color.White);
        // Escape arrives as a click too; OverlaySettings.OnClicked tells them apart by checking
        // the key.
        button.AnswersEscape = true;
        button.Clicked.Add(OnClicked);
    }

    protected override void OnRemoved() => style.OrNull()?.UnregisterToChange(UpdateStyle);

    private void OnClicked() => Receivers.Tell(Clicked, receiver => receiver(this));

    private void UpdateStyle(StyleData? changed)
    {
        if (Style is { } shown)
            image.ShowStyle(shown.Data);
        else
            image.CleanLook();
    }
}
