namespace Zephra.UI;

/// <summary>Shows one screen at a time.</summary>
public sealed class UIController : BaseController
{
    /// <summary>Stays when that screen has been closed elsewhere.</summary>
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
