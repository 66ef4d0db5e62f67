namespace Zephra.UI;

/// <summary>Keeps at most one popup open: a new one closes the one before. A popup can be closed even while it is loading.</summary>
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
