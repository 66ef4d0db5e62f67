using Zephra.Account;
using Zephra.Rewards;
using Zephra.Shops;

namespace Zephra.Social;

/// <summary>
/// Keeps the VIP status, online status and level of players up to date on all screens. A renderer gets the known status as soon as it
/// registers; an unknown status is fetched once.
/// </summary>
public sealed class ProfileStatusRenderController
{
    /// <summary>The time during which requests for memberships are collected, so that all rows of a new list share one request.</summary>
    private const float GatheringSeconds = 0.2f;

    private static readonly StaticState<ProfileStatusRenderController> Current = new(() => new ProfileStatusRenderController());

    private readonly ProfileRenderers<IMembershipStatusRenderer> membershipRenderers = new();
    private readonly Dictionary<string, Membership> knownMemberships = [];
    private readonly HashSet<string> searchedMemberships = [];
    private readonly HashSet<string> membershipsToFetch = [];
    private readonly Membership emptyMembership = new();

    private readonly ProfileRenderers<IOnlineStatusRenderer> onlineRenderers = new();
    private readonly HashSet<string> onlineProfiles = [];

    private readonly ProfileRenderers<IProgressionRenderer> progressionRenderers = new();
    private readonly Dictionary<string, ExperienceData> knownProgressions = [];
    private readonly HashSet<string> searchedProgressions = [];
    private readonly ExperienceData emptyProgression = new();

    private bool isFetchingMemberships;

    public static ProfileStatusRenderController Instance => Current.Value;

    private static UserSession? Session => DataModels.GetIfExist<UserSession>();

    public void RegisterRenderer(IMembershipStatusRenderer renderer)
    {
        if (membershipRenderers.Add(renderer) is not { } profileId)
            return;

        RenderMembership(profileId);
        if (Session?.IsLoggedIn() == true && searchedMemberships.Add(profileId))
        {
            membershipsToFetch.Add(profileId);
            StartFetchingMemberships();
        }
    }

    public void RegisterRenderer(IOnlineStatusRenderer renderer)
    {
        if (onlineRenderers.Add(renderer) is { } profileId)
            RenderOnlineStatus(profileId);
    }

    public void RegisterRenderer(IProgressionRenderer renderer)
    {
        if (progressionRenderers.Add(renderer) is not { } profileId)
            return;

        RenderProgression(profileId);
        if (Session?.IsLoggedIn() == true && searchedProgressions.Add(profileId))
            FetchProgression(profileId).Detach("A player's level is not shown");
    }

    public void DeRegisterRenderer(IMembershipStatusRenderer renderer) => membershipRenderers.Remove(renderer);

    public void DeRegisterRenderer(IOnlineStatusRenderer renderer) => onlineRenderers.Remove(renderer);

    public void DeRegisterRenderer(IProgressionRenderer renderer) => progressionRenderers.Remove(renderer);

    /// <summary>Called when another source says that the player is a member. If he was none when last checked, he is checked again.</summary>
    public void ExpectMembership(string profileId)
    {
        if (searchedMemberships.Contains(profileId) && knownMemberships.GetValueOrDefault(profileId)?.IsMember() != true)
        {
            membershipsToFetch.Add(profileId);
            StartFetchingMemberships();
        }
    }

    /// <summary>Stores a player's membership from a service's answer; null means that he has none.</summary>
    public void SetProfileMembership(string? profileId, Membership? membership)
    {
        if (string.IsNullOrEmpty(profileId))
            return;

        searchedMemberships.Add(profileId);
        var wasKnown = knownMemberships.Remove(profileId, out var former);
        var isMember = membership?.IsMember() == true;
        if (isMember)
            knownMemberships[profileId] = membership!;
        if (isMember ? former?.IsMember() != true : wasKnown)
            RenderMembership(profileId);
    }

    /// <summary>Called if the service did not tell these players' memberships. They are requested again when a screen next shows the players.</summary>
    public void ForgetMembershipSearch(IEnumerable<string> profileIds) => searchedMemberships.ExceptWith(profileIds);

    public void SetProfileOnlineStatus(string? profileId, bool isOnline)
    {
        if (!string.IsNullOrEmpty(profileId) && (isOnline ? onlineProfiles.Add(profileId) : onlineProfiles.Remove(profileId)))
            RenderOnlineStatus(profileId);
    }

    /// <summary>Stores a player's progress. Does nothing if his level is unchanged.</summary>
    public void SetProfileProgression(string? profileId, ExperienceData? data)
    {
        if (string.IsNullOrEmpty(profileId))
            return;

        searchedProgressions.Add(profileId);
        if (knownProgressions.GetValueOrDefault(profileId)?.Level == data?.Level)
            return;

        // Stored as a copy, because the signed-in player's own object changes with each point that he earns.
        if (data is null)
            knownProgressions.Remove(profileId);
        else
            knownProgressions[profileId] = data.Copy();
        RenderProgression(profileId);
    }

    private void RenderMembership(string profileId) => membershipRenderers.Render(
        profileId, knownMemberships.GetValueOrDefault(profileId, emptyMembership), static (renderer, membership) => renderer.RenderVip(membership));

    private void RenderOnlineStatus(string profileId) => onlineRenderers.Render(
        profileId, onlineProfiles.Contains(profileId) || profileId == Session?.Profile?.Id, static (renderer, isOnline) => renderer.RenderOnlineStatus(isOnline));

    private void RenderProgression(string profileId) => progressionRenderers.Render(
        profileId, knownProgressions.GetValueOrDefault(profileId, emptyProgression), static (renderer, data) => renderer.RenderProgression(data));

    private void StartFetchingMemberships()
    {
        if (!isFetchingMemberships && membershipsToFetch.Count > 0)
            FetchMemberships().Detach("Some players' memberships are not shown");
    }

    private async Task FetchMemberships()
    {
        isFetchingMemberships = true;
        try
        {
            await App.Loop.RealSeconds(GatheringSeconds);
            string[] profileIds = [.. membershipsToFetch];
            membershipsToFetch.Clear();
            if (Session?.IsLoggedIn() == true)
                await Controllers.Get<MembershipController>().GetMembership(profileIds, CancellationToken.None);
            else
                ForgetMembershipSearch(profileIds);
        }
        finally
        {
            isFetchingMemberships = false;
            StartFetchingMemberships();
        }
    }

    private async Task FetchProgression(string profileId)
    {
        if (await new GetProfileExperienceRequest(profileId).TrySend(CancellationToken.None) is { Experience: { } experience })
            SetProfileProgression(profileId, experience);
        else
            searchedProgressions.Remove(profileId);
    }
}
