/*
 * Keeps the wanted state and text apart from the parts that display them. Each request goes
 * through Show, which records the state and applies it to whatever parts exist. Initialize
 * supplies the parts and applies the recorded state again.
 */
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Shows an icon or a text on a badge. Calls before the badge has loaded also count: it then shows what was last asked for.</summary>
public sealed class NotificationRendererHandler : IDisposable
{
    private ImageUI? background;
    private ImageUI? icon;
    private TextUI? textfield;
    /// <summary>
    /// Starts as Hidden, so a badge for which nothing was requested stays invisible after loading.
    /// </summary>
    private State state;
    private string text = "";

    private enum State
    {
        Hidden,
        ShowIcon,
        ShowText,
    }

    public void Initialize(ImageUI newBackground, ImageUI? newIcon, TextUI? newTextfield)
    {
        background = newBackground;
        icon = newIcon;
        textfield = newTextfield;
        Show(state);
    }

    public void ShowIcon() => Show(State.ShowIcon);

    public void ShowText(string textValueOverride)
    {
        // The text must be stored first, because Show reads it.
        text = textValueOverride;
        Show(State.ShowText);
    }

    public void Hide() => Show(State.Hidden);

    public void SetTextUIVisible(bool isVisible)
    {
        // Without a text field the background is left alone too. The state does not change, so the
        // next Show overrides this. A text field implies a background, as Initialize sets both.
        if (textfield is not null)
            background!.Visible = textfield.Visible = isVisible;
    }

    public void Dispose()
    {
        // Later calls find no parts and change just the recorded state.
        background = null;
        icon = null;
        textfield = null;
    }

    private void Show(State newState)
    {
        state = newState;
        background?.Visible = state != State.Hidden;
        icon?.Visible = state == State.ShowIcon;
        textfield?.Visible = state == State.ShowText;
        if (state == State.ShowText)
            textfield?.SetValueOverride(text);
    }
}
