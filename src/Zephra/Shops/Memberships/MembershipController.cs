using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Fetches memberships and updates the badges beside the players' names.</summary>
public sealed class MembershipController : BaseController, IMembershipController
{
    public override void Initialize()
    {
        base.Initialize();
        EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => UpdateCurrentUserMembership(missed.Session)
            .Detach("The player may not know that he has become a member while he was cut off"));
    }

    /// <summary>Reloads the player's own membership from the service.</summary>
    public async Task<Membership?> UpdateCurrentUserMembership(CancellationToken ct)
    {
        var profile = DataModels.Get<UserSession>().Profile!;
        var membership = await GetMembership(profile.Id!, ct);
        profile.Membership = membership;
        return membership;
    }

    public async Task<Membership?> GetMembership(string profileId, CancellationToken ct)
    {
        var request = new GetMembershipSummaryRequest(profileId);
        var membership = await request.TrySend(ct);
        if (request.Completed || request.IsKnownToHaveNone)
            ProfileStatusRenderController.Instance.SetProfileMembership(profileId, membership);
        return membership;
    }

    /// <summary>Gives the memberships in the service's order, not in that of the ids; players without a membership are left out.</summary>
    public async Task<Membership[]> GetMembership(string[] profileIds, CancellationToken ct)
    {
        if (await Services.ProfileMembershipService.GetMembershipSummaries(profileIds, ct) is not { } memberships)
        {
            ProfileStatusRenderController.Instance.ForgetMembershipSearch(profileIds);
            return [];
        }

        foreach (var id in profileIds)
            ProfileStatusRenderController.Instance.SetProfileMembership(id, memberships.FirstOrDefault(membership => membership.ProfileId == id));
        return memberships;
    }

    /// <summary>Applies a membership change from a notification. Returns at once; the update runs in the background.</summary>
    public void UpdateProfileMembership(string profileId, DateTimeOffset lastTierExpiry) =>
        TakeOver(profileId, lastTierExpiry).Detach("A membership could not be updated");

    private static async Task TakeOver(string profileId, DateTimeOffset lastTierExpiry)
    {
        if (await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, CancellationToken.None) is not { } profile)
            return;

        if (profile.Membership is { } membership)
            membership.LastTierExpiry = lastTierExpiry;
        else
            profile.Membership = new Membership { ProfileId = profileId, LastTierExpiry = lastTierExpiry };
        ProfileStatusRenderController.Instance.SetProfileMembership(profileId, profile.Membership);
    }
}
