namespace Zephra.Account;

/// <summary>Tells analytics what led the player to a screen.</summary>
public sealed class TrackedScreenPayload(string sender) : IScreenPayload
{
    public string Sender { get; } = sender;
}
