using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Fetches memberships and lets the badges beside the players' names follow them.</summary>
public sealed class MembershipController : BaseController, IMembershipController
{
    public override void Initialize()
    {
        base.Initialize();
        EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => UpdateCurrentUserMembership(missed.Session)
            .Detach("The player may not know that he has become a member while he was cut off"));
    }

    /// <summary>Gives the player's own membership as the service knows it now.</summary>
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

    /// <summary>Gives the memberships in the order of the service; players without one are not among them.</summary>
    public async Task<Membership[]> GetMembership(string[] profileIds, CancellationToken ct)
    {
        if (await Services.ProfileMembershipService.GetMembershipSummaries(profileIds, ct) is not { } memberships)
            return [];

        foreach (var id in profileIds)
            ProfileStatusRenderController.Instance.SetProfileMembership(id, memberships.FirstOrDefault(membership => membership.ProfileId == id));
        return memberships;
    }

    /// <summary>Takes over what a notification says, without waiting.</summary>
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
