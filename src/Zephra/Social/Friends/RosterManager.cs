using Zephra.Net;

namespace Zephra.Social;

/// <summary>Asks the presence service which players are online, and stores the answers in their profiles.</summary>
public sealed class RosterManager
{
    public const string StatusDisconnected = "Disconnected";

    /// <summary>The latest status of players whose profiles are still being loaded.</summary>
    private readonly Dictionary<string, string> waiting = [];

    private CancellationTokenSource lookUps = new();

    public RosterManager()
    {
        Connection.RegisterHandler(new PresenceRosterListHandler(OnProfilesOnline));
        Connection.RegisterHandler(new PresenceProfileStatusHandler(OnProfileOnline));
        Connection.RegisterHandler(new PresenceProfilesStatusHandler(OnProfilesOnline));
    }

    private static PresenceConnection Connection => PresenceConnection.Instance;

    private static Dictionary<string, Profile> KnownProfiles => ProfileManager.Instance.GetKnownProfilesDictionary();

    public void Reset()
    {
        var running = lookUps;
        lookUps = new CancellationTokenSource();
        waiting.Clear();
        running.Cancel();
        running.Dispose();
    }

    public void ConnectWith(string[] profileIds) => Connection.Send(new PresenceConnectToProfilesMessageTyped(profileIds));

    public void ConnectWith(string profileId) => Connection.Send(new PresenceConnectToProfileMessageTyped(profileId));

    public void ConnectWith(Profile profile) => ConnectWith(profile.Id!);

    /// <summary>Ends the subscription to a player's status. He is then shown as offline, because no further news of him will arrive.</summary>
    public void DisconnectFrom(string profileId)
    {
        if (!Connection.Connected)
            return;

        Connection.Send(new PresenceDisconnectFromProfileMessageTyped(profileId));
        ShowAway(profileId);
    }

    public void DisconnectFrom(Profile profile) => DisconnectFrom(profile.Id!);

    /// <summary>Handles a list of all online players; everybody who is not in it is offline.</summary>
    private void OnProfilesOnline(PresenceProfileStatusResponse[] statuses)
    {
        foreach (var status in statuses)
            OnProfileOnline(status);
        foreach (var id in KnownProfiles.Keys.Except(statuses.Select(status => status.ProfileId)).ToList())
            ShowAway(id!);
    }

    private void OnProfileOnline(PresenceProfileStatusResponse status)
    {
        if (status is not { ProfileId: { Length: > 0 } id, GameId: { Length: > 0 } gameId })
            return;

        waiting[id] = gameId;
        ShowWhenLoaded(id, lookUps.Token).Detach("It is not shown that a friend came or went");
    }

    private async Task ShowWhenLoaded(string profileId, CancellationToken ct)
    {
        var profile = await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, ct);
        if (waiting.Remove(profileId, out var gameId))
            profile?.UpdateOnlineStatus(gameId);
    }

    private void ShowAway(string profileId)
    {
        waiting.Remove(profileId);
        KnownProfiles.GetValueOrDefault(profileId)?.UpdateOnlineStatus(StatusDisconnected);
    }
}
