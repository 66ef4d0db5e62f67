/*
 * Holds what the wallet requests share: the address, the authorization and a JSON body. The path
 * given by a subclass is added after the profile and game, such as "deposits".
 */
using Zephra.Net;

namespace Vyx2.Hud;

public abstract class WalletCheatRequest<T> : ServiceBaseRequest<T>
{
    protected WalletCheatRequest(string verb, string profileId, string[] path, Dictionary<string, object?> body)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileWallet(), needsAuthorization: true)
    {
        SetPath(["v1", "profiles", profileId, "games", GameConfig.Instance.EnvironmentConfig.GameId, .. path]);
        Request.Verb = verb;
        Request.SetBody(JsonText.Write(body));
    }

    /// <summary>
    /// Gives a list with a single entry, as each request changes one currency.
    /// </summary>
    protected static List<object?> Amounts(string currency, int count) => [new Dictionary<string, object?> { ["currency"] = currency, ["count"] = count }];
}
