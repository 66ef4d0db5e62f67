namespace Zephra.Account;

/// <summary>A guest cannot come in, for his password was lost with what this machine kept secret.</summary>
public sealed class GuestLockedOutEvent(string name) : EventBase
{
    public string Name { get; } = name;
}
