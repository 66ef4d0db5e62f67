using Engine;

namespace Plays;

public sealed partial class Player
{
    private int pagesRead;

    /// <summary>Waits for the next page that his game opens, and loads it.</summary>
    public WebPage GoesToTheBrowser()
    {
        Until(() => OpenedPages.Count > pagesRead ? null : "waits in vain for a page to open");
        return WebPage.Load(new HttpRequestMessage(HttpMethod.Get, OpenedPages[pagesRead++]));
    }

    public Player ComesBackToTheWindow() => Does(() =>
    {
        App.Lifecycle.SetFocus(false);
        App.Lifecycle.SetFocus(true);
        return Task.CompletedTask;
    });
}
