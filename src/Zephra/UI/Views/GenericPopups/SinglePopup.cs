using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A popup of which only the newest is open, and which can be closed while it still loads.</summary>
internal sealed class SinglePopup
{
    private IOpenable? shown;

    public void Open(IOpenable popup, string layer)
    {
        Close();
        shown = popup;
        Show(popup, layer).Detach("A popup of the room did not open");
    }

    public void Close()
    {
        var popup = shown;
        shown = null;
        popup?.Close();
    }

    private async Task Show(IOpenable popup, string layer)
    {
        await popup.Open(layer, PersistentState.NOT_PERSISTANT, CancellationToken.None);
        if (shown != popup)
            popup.Close();
    }
}
