using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>Carries news from services to the open connections of players.</summary>
internal sealed class Notifications
{
    /// <summary>Raised after a change was stored, with the receiver's profile id, the name of the event and its payload.</summary>
    public event Action<string, string, JObject>? Sent;

    /// <summary>Whether news reach a player.</summary>
    public Func<string, bool> IsOnline { get; set; } = static _ => false;

    /// <summary>Whether friends see a player as online.</summary>
    public Func<string, bool> IsThere { get; set; } = static _ => false;

    /// <summary>Raised with a player who was sent away for doing nothing, or is back.</summary>
    public event Action<string, bool>? AwayChanged;

    public void SetAway(string profileId, bool isAway) => AwayChanged?.Invoke(profileId, isAway);

    /// <summary>Raised with a profile whose connections are to be closed.</summary>
    public event Action<string>? DropRequested;

    /// <summary>Raised with a player who was locked out. The player's connections end after everything has been sent.</summary>
    public event Action<string>? Expelled;

    /// <summary>Raised with a player who has deleted the account. Its client closes its connections itself.</summary>
    public event Action<string>? Left;

    public void TakeLeave(string profileId) => Left?.Invoke(profileId);

    /// <summary>Raised with two players who are no longer friends.</summary>
    public event Action<string, string>? Parted;

    public void Part(string one, string other) => Parted?.Invoke(one, other);

    /// <summary>Raised with a player whose name or membership has changed, and with everybody who knows the player.</summary>
    public event Action<string, IEnumerable<string>>? Changed;

    public void Change(string profileId, IEnumerable<string> acquaintances) => Changed?.Invoke(profileId, acquaintances);

    /// <summary>Raised with two players after one has blocked the other.</summary>
    public event Action<string, string>? Separated;

    public void Separate(string one, string other) => Separated?.Invoke(one, other);

    /// <summary>Raised with the sender, receiver and type of a greeting, so that rooms can show it.</summary>
    public event Action<string, string, string>? Greeted;

    public void Greet(string senderId, string receiverId, string type) => Greeted?.Invoke(senderId, receiverId, type);

    public void Send(string profileId, string eventName, JObject payload) => Sent?.Invoke(profileId, eventName, payload);

    public void Drop(string profileId) => DropRequested?.Invoke(profileId);

    public void Expel(string profileId) => Expelled?.Invoke(profileId);
}
