using Engine.Text;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Fills the parts of views. If a text is null its part is hidden; an empty text keeps the part visible.</summary>
public static class ViewHelper
{
    /// <param name="textField">The label.</param>
    /// <param name="text">The text to show; null hides the label.</param>
    /// <param name="container">Made visible if there is a text, but never hidden.</param>
    public static void SetupText(TextGraphic? textField, string? text, SceneObject? container = null)
    {
        if (!textField.IsAlive())
            return;

        textField.SceneObject.SetActive(text is not null);
        if (text is null)
            return;

        container.OrNull()?.SetActive(true);
        textField.Text = text;
    }

    /// <returns>Whether the button is visible.</returns>
    /// <inheritdoc cref="SetupText"/>
    public static bool SetupButton(Button? button, string? buttonText, TextGraphic? buttonTextField = null, SceneObject? container = null)
    {
        button.OrNull()?.SceneObject.SetActive(buttonText is not null);
        if (buttonText is null)
            return false;

        container.OrNull()?.SetActive(true);
        SetupText(buttonTextField, buttonText);
        return true;
    }

    public static void ApplyTextStyleFromId(TextGraphic? textBox, string? styleName)
    {
        if (Managers.StyleManager.GetStyleByLabel(styleName) is TextStyle style)
            ApplyTextStyleData(textBox, style.Data);
    }

    public static void ApplyTextStyleData(TextGraphic? textBox, TextStyleData? data) => StylerUtility.ApplyStyleToText(textBox, data);

    public static void ApplyImageStyleFromId(ZephraImage? image, string? styleName)
    {
        if (Managers.StyleManager.GetStyleByLabel(styleName) is ImageStyle style)
            ApplyImageStyleData(image, style.Data);
    }

    public static void ApplyImageStyleData(ZephraImage? image, ImageStyleData? data) => StylerUtility.ApplyStyleToImage(image, data);

    public static void SetupOverlay(OverlaySettings? overlay, bool overlayEnabled, bool overlayCloseOnClick)
    {
        if (!overlay.IsAlive())
            return;

        overlay.Enabled = overlayEnabled;
        overlay.CloseOnClick = overlayEnabled && overlayCloseOnClick;
    }
}
