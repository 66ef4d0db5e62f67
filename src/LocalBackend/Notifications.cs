using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>Carries news from the services to whatever connection a player has open.</summary>
internal sealed class Notifications
{
    /// <summary>Raised with the profile it is for, the name of the event and its payload, after the change was stored.</summary>
    public event Action<string, string, JObject>? Sent;

    public Func<string, bool> IsOnline { get; set; } = static _ => false;

    /// <summary>Raised when a test asks that the connections of a profile break.</summary>
    public event Action<string>? DropRequested;

    /// <summary>Raised with a player who may not stay: his connections end once he has got all that was sent to him.</summary>
    public event Action<string>? Expelled;

    /// <summary>Raised with two players who are friends no more.</summary>
    public event Action<string, string>? Parted;

    public void Part(string one, string other) => Parted?.Invoke(one, other);

    /// <summary>Raised with a player whose name or membership is new, and those who know him.</summary>
    public event Action<string, IEnumerable<string>>? Changed;

    public void Change(string profileId, IEnumerable<string> acquaintances) => Changed?.Invoke(profileId, acquaintances);

    /// <summary>Raised with two players of whom one has just blocked the other.</summary>
    public event Action<string, string>? Separated;

    public void Separate(string one, string other) => Separated?.Invoke(one, other);

    /// <summary>Raised with sender, receiver and type of a greeting, for the rooms that they are in.</summary>
    public event Action<string, string, string>? Greeted;

    public void Greet(string senderId, string receiverId, string type) => Greeted?.Invoke(senderId, receiverId, type);

    public void Send(string profileId, string eventName, JObject payload) => Sent?.Invoke(profileId, eventName, payload);

    public void Drop(string profileId) => DropRequested?.Invoke(profileId);

    public void Expel(string profileId) => Expelled?.Invoke(profileId);
}
