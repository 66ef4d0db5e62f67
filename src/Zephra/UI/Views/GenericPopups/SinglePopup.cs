namespace Zephra.UI;

/// <summary>A popup of which only the newest is open, and which can be closed while it still loads.</summary>
public sealed class SinglePopup
{
    private IOpenable? shown;

    public void Open(IOpenable popup, string layer, PersistentState persistent = PersistentState.NOT_PERSISTANT)
    {
        Close();
        shown = popup;
        Show(popup, layer, persistent).Detach("A popup did not open");
    }

    public void Close()
    {
        var popup = shown;
        shown = null;
        popup?.Close();
    }

    private async Task Show(IOpenable popup, string layer, PersistentState persistent)
    {
        await popup.Open(layer, persistent, CancellationToken.None);
        if (shown != popup)
            popup.Close();
    }
}
