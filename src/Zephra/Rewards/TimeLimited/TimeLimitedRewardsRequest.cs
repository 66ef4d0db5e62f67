/*
 * Builds the path v2/profiles/{profileId}/games/{gameId}/rewards that its subclasses share, with
 * authorization. Segments given in path follow after "rewards"; without them the address ends
 * there.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Rewards;

public abstract class TimeLimitedRewardsRequest<T> : ServiceBaseRequest<T>
{
    protected TimeLimitedRewardsRequest(string? profileId, params string[] path)
        : base(DataModels.Get<DiscoveryDataModel>().GetTimeLimitedRewards(), needsAuthorization: true) =>
        SetPath(["v2", "profiles", profileId, "games", ServiceHelper.CurrentGameId, "rewards", .. path]);
}
