/*
 * Fills a generic popup with translated texts in its constructor; the chat panel creates it when
 * the server answers that a text is unprocessable.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Tells the player that the server refuses his text.</summary>
public sealed class MessengerCodeDetectedPopupViewModel : GenericPopupViewModel
{
    private const string TITLE_LOCALE = "ZEP_CODE_DETECTED_TITLE";
    private const string BODY1_LOCALE = "ZEP_CODE_DETECTED_MESSAGE";
    private const string ACCEPT_LOCALE = "OK";

    public MessengerCodeDetectedPopupViewModel(ILocalizationManager localizationManager)
    {
        Header = localizationManager.Translate(TITLE_LOCALE);
        Body1 = localizationManager.Translate(BODY1_LOCALE);
        Accept = localizationManager.Translate(ACCEPT_LOCALE);
        OverlayCloseOnClick = true;
    }

    /// <summary>
    /// There is nothing to decide here, so accepting only closes the popup.
    /// </summary>
    public override void AcceptAction() => Close();
}
