/*
 * Builds a popup with GenericPopupBuilder and opens it without waiting for it to open or close.
 */
namespace Zephra.UI;

public static class GenericPopupHelper
{
    /// <summary>Shows a message with one button. All texts are translation keys.</summary>
    public static void ShowPopup(
        string title, string body, string button, bool closeClickOutside, PersistentState persistant, string layer = nameof(UIConfig.FixedLayers.Front))
    {
        var builder = GenericPopupBuilder.Create().WithHeader(title).WithBody(body).WithAcceptButton(button);
        if (closeClickOutside)
            builder.WithCloseOnOverlayClick();
        // With a token that cannot be cancelled, Open returns normally instead of throwing if it
        // gets no view.
        builder.Build().Open(layer, persistant, CancellationToken.None).Detach($"The popup {title} could not be shown");
    }
}
