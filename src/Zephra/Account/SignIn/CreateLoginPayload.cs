namespace Zephra.Account;

/// <summary>The guest that a new player wants to be.</summary>
public sealed class CreateLoginPayload
{
    public string? Username { get; init; }

    /// <summary>The game's own where it is empty.</summary>
    public string? Culture { get; init; }
}
