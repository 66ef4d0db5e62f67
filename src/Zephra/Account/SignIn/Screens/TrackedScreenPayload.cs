namespace Zephra.Account;

/// <summary>Tells analytics what made the player open a screen.</summary>
public sealed class TrackedScreenPayload(string sender) : IScreenPayload
{
    public string Sender { get; } = sender;
}
