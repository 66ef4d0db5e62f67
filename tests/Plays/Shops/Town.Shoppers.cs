using Zephra.Core;
using Zephra.Shops;

namespace Plays;

public sealed partial class Town
{
    /// <summary>Has 500 coins, and stands so far from his next level that spending them brings neither its popup nor its coins.</summary>
    public Player Shopper(string name, bool onPhone = false)
    {
        var player = Registered(name, onPhone);
        var id = player.ProfileId;
        player.ClosesTheGame();
        Backend.RaiseTo(id, level: 10);
        player.StartsTheGame().StandsIn();
        Backend.Grant(id, Currencies.Soft, 500 - Backend.BalanceOf(id, Currencies.Soft));
        return player.Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == 500);
    }
}
