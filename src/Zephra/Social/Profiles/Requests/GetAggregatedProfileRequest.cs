/*
 * Fetches a player's name, avatar, balances and memberships with one GraphQL query and spreads
 * them over the shared models. The constructor fills in the query's variables, GetSuccessValue
 * looks up the shared profile, and Apply copies the data. Name, avatar pictures and membership go
 * to the profile, the avatar id to LookDataModel and the balances to Wallet. The user session is
 * set and saved at the end.
 */
using Zephra.Account;
using Zephra.Avatars;
using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Social;

/// <summary>Loads the player's own profile, avatar and balances after the sign-in, all in one request.</summary>
public sealed class GetAggregatedProfileRequest : ServiceEdgeRequest<bool>
{
    public const string QUERY = """
        query GetProfile($profileId: String!, $gameId: String!) {
          profile(profileId: $profileId) {
            name
            avatar(gameId: $gameId) { id full face }
            balance(gameId: $gameId) { available { currency count } }
            memberships { lastTierExpiry }
          }
        }
        """;

    /// <summary>
    /// Kept for GetSuccessValue, since the query does not ask for an id by which the answer could
    /// be matched to a profile.
    /// </summary>
    private readonly string profileId;

    public GetAggregatedProfileRequest(string profileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeProfile() + "/graphql", needsAuthorization: true)
    {
        this.profileId = profileId;
        GraphQLQuery = new GraphQLQuery
        {
            Query = QUERY,
            Variables = new Dictionary<string, object?> { ["profileId"] = profileId, ["gameId"] = GameConfig.Instance.EnvironmentConfig.GameId },
        };
    }

    protected override bool GetSuccessValue(HttpResponseData response)
    {
        if (GetResultDataDictionary(response).TryGetDict("profile", out var data) && ProfileManager.Instance.GetOrCreateProfile(profileId) is { } profile)
            Apply(data, profile);
        // Also true when the answer holds no profile, so the result does not tell whether anything
        // was applied.
        return true;
    }

    private static void Apply(Dictionary<string, object?> data, Profile profile)
    {
        // Each part of the answer is optional: a missing one leaves the value that is already
        // stored.
        if (data.GetString("name") is { } name)
            profile.SetName(name);

        if (data.TryGetDict("avatar", out var avatar))
        {
            DataModels.Get<LookDataModel>().StoredUgcId = avatar.GetString("id");
            profile.SetAvatarSnapshotResourcePath(avatar.GetString("full"), AvatarSnapshotType.Body);
            profile.SetAvatarSnapshotResourcePath(avatar.GetString("face"), AvatarSnapshotType.Face);
        }

        // Both levels must be present, otherwise the wallet is not touched.
        if (data.TryGetDict("balance", out var balance) && balance.TryGetDictList("available", out var available))
            DataModels.Get<Wallet>().LoadFromJson(available);

        if (data.TryGetDict("memberships", out var memberships))
        {
            // Replaces the whole membership object. The answer has only the expiry, so the
            // profile's id is added here.
            profile.Membership = new Membership
            {
                ProfileId = profile.Id,
                LastTierExpiry = ProfileGraphDataConverter.ParseDateTimeOffset(memberships.GetString("lastTierExpiry")),
            };
        }

        // Done last, so that the session is saved after the profile has received its new values.
        var session = DataModels.Get<UserSession>();
        session.SetProfile(profile);
        session.Save();
    }
}
