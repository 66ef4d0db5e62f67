namespace Zephra.UI;

public static class GenericPopupHelper
{
    /// <summary>Shows a message with one button. All texts are keys.</summary>
    public static async void ShowPopup(
        string title, string body, string button, bool closeClickOutside, PersistentState persistant, string layer = nameof(UIConfig.FixedLayers.Front))
    {
        try
        {
            var builder = GenericPopupBuilder.Create().WithHeader(title).WithBody(body).WithAcceptButton(button);
            if (closeClickOutside)
                builder.WithCloseOnOverlayClick();
            await builder.Build().Open(layer, persistant, CancellationToken.None);
        }
        catch (Exception e)
        {
            ServiceLocator.GetInstance<ILogIt>().LogException(e, $"The popup {title} could not be shown");
        }
    }
}
