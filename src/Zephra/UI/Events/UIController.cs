namespace Zephra.UI;

/// <summary>Shows one screen at a time.</summary>
public sealed class UIController : BaseController
{
    /// <summary>The id of the last screen opened here; it stays set after the screen was closed by other means.</summary>
    public string? LastOpened { get; private set; }

    public void ChangeTopUI(string id)
    {
        if (LastOpened is not null)
        {
            if (Managers.UIManager.GetFirstInstanceOf(LastOpened) is { } last)
                last.Close();
            else
                Log.Info($"UI could not 'change' as the previous ui was already closed some other way, id:{LastOpened}, NLogChannel.UI");
        }

        LastOpened = id;
        Managers.UIManager.OpenById(id, "Front", dontDestroy: true);
    }
}
