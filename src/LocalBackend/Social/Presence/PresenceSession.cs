using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>The presence connection of one player. After its token was checked, the client can ask who of the player's friends is online.</summary>
internal sealed class PresenceSession(Backend backend, OnlinePlayers players, SocketIoSocket socket) : ISocketIoSession
{
    private const int LongestName = 100;

    private readonly Allowance allowance = new(burst: 120, perSecond: 40);

    /// <summary>Whether <see cref="KeptNews"/> that only need to arrive were sent since the client's last ping. The next one proves it.</summary>
    private volatile bool hasSentKeptNews;

    public string? ProfileId { get; private set; }

    /// <summary>Id of the client's run. It stays the same when the client renews its connection.</summary>
    public string RunId { get; private set; } = "";

    /// <summary>The game that others see the player in.</summary>
    public string GameId { get; private set; } = "";

    public HashSet<string> Followed { get; } = [];

    public void Send(string type, JToken? content) => socket.Send(type, content);

    public void Notify(string eventName, JObject content)
    {
        Send(PresenceMessage.Notification, content);
        hasSentKeptNews |= KeptNews.NeedsOnlyToArrive(eventName);
    }

    public void Disconnect() => socket.Disconnect();

    public void Break() => socket.Abort();

    public JToken? Receive(string name, JToken? argument)
    {
        if (!allowance.TryTake(backend.Clock.Now))
            return null;

        if (argument?.Type == JTokenType.String && SocketIoPacket.TryReadJson((string)argument!, out var envelope))
            argument = envelope;

        var content = (argument as JObject)?["messageContent"];
        if (name == PresenceMessage.Authenticate)
            Authenticate(content as JObject ?? []);
        else if (name == PresenceMessage.Ping)
            AnswerPing();
        else if (ProfileId is not null)
            Receive(name, ProfileId, content);

        return null;
    }

    public void Closed()
    {
        if (ProfileId is not null)
            players.Leave(this, ProfileId);
    }

    private void AnswerPing()
    {
        if (hasSentKeptNews && ProfileId is not null)
        {
            hasSentKeptNews = false;
            KeptNews.ForgetArrived(backend, ProfileId, RunId);
        }

        Send(PresenceMessage.Pong, new JObject());
    }

    private void Receive(string name, string profileId, JToken? content)
    {
        switch (name)
        {
            case PresenceMessage.LogOutOtherSessions:
                players.TakeOver(this, profileId);
                if (backend.Settings.KnowsAdditions)
                    Answer(null);
                KeptNews.Tell(backend, profileId, RunId);
                break;
            case PresenceMessage.Follow when content?.Type == JTokenType.String:
                WithFriends(profileId, friends =>
                {
                    if (friends.Contains((string)content!))
                        players.Follow(this, (string)content!);
                });
                break;
            case PresenceMessage.FollowMany when content is JArray ids:
                WithFriends(profileId, friends => players.Follow(this, [.. friends.Intersect(ids.Select(id => id.AsText()).OfType<string>())]));
                break;
            case PresenceMessage.NewsRead when content is JObject news:
                KeptNews.ForgetRead(backend, profileId, news);
                break;
            case PresenceMessage.Unfollow when content?.Type == JTokenType.String:
                players.Unfollow(this, (string)content!);
                break;
        }
    }

    /// <summary>
    /// Runs an action with the player's friends. It runs within the transaction, so that no friendship can end unnoticed in between.
    /// </summary>
    private void WithFriends(string profileId, Action<List<string>> follow) => backend.Database.Run(db =>
    {
        players.Settle(Residents.Ids(db));
        follow(Friendships.FriendsOf(db, profileId));
    });

    private void Authenticate(JObject content)
    {
        var token = content["access_token"].AsText() ?? "";
        if (backend.Database.Run(db => Logins.TokenHolder(db, backend, token)) is not { } player)
        {
            Answer(PresenceRefusal.TokenExpired);
            return;
        }

        if (player.ProfileId != content["username"].AsText() || (ProfileId ?? player.ProfileId) != player.ProfileId)
        {
            Answer(PresenceRefusal.Unknown);
            return;
        }

        ProfileId = player.ProfileId;
        (RunId, GameId) = (ShortText(content["sessionId"]), ShortText(content["applicationId"]));
        var hasEntered = players.TryEnter(this, player.ProfileId);
        Answer(hasEntered ? null : PresenceRefusal.LoggedInElsewhere);
        if (hasEntered)
            KeptNews.Tell(backend, player.ProfileId, RunId);
    }

    /// <summary>
    /// Reads a short text; returns an empty one if it is too long. The length is limited because all of the player's friends get the text.
    /// </summary>
    private static string ShortText(JToken? value) => value.AsText() is { Length: <= LongestName } text ? text : "";

    private void Answer(PresenceRefusal? refusal) => Send(PresenceMessage.Authenticated, new JObject
    {
        ["success"] = refusal is null,
        ["errorCode"] = (int)(refusal ?? PresenceRefusal.Unknown),
        ["errorMessage"] = refusal?.ToString() ?? "",
    });
}
