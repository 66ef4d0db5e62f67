using Engine;
using Zephra.Core;
using Zephra.Shops;

namespace Plays;

public sealed partial class Player
{
    private int pagesRead;

    public (int Coins, int Diamonds) Purse =>
        Ask(() => (DataModels.Get<Wallet>().GetAmount(Currencies.Soft), DataModels.Get<Wallet>().GetAmount(Currencies.Hard)));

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

    public Player Owns(int coins, int diamonds) => Until(() => Purse == (coins, diamonds) ? null : $"has {Purse} and not {(coins, diamonds)}");
}
