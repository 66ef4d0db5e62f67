namespace Zephra.Social;

/// <summary>The screen on which a player prepares a gift.</summary>
public interface ISendGiftView
{
    void OpenSelectGiftUI();

    void OnPickedItemFromTheGiftSelector(GiftsEvent e);

    void OpenConfirmationPopup();

    void ConfirmationResult(GiftsEvent e);

    void CloseGiftSelector();

    void Close();
}
