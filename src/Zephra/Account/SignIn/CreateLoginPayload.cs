namespace Zephra.Account;

/// <summary>The data for a new guest.</summary>
public sealed class CreateLoginPayload
{
    public string? Username { get; init; }

    /// <summary>The guest's language and country; if empty, the game's default is used.</summary>
    public string? Culture { get; init; }
}
