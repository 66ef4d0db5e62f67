namespace Zephra.Account;

/// <summary>A guest cannot sign in, because his password can no longer be read from this machine.</summary>
public sealed class GuestLockedOutEvent(string name) : EventBase
{
    public string Name { get; } = name;
}
