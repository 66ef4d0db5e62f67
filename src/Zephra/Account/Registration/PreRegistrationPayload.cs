namespace Zephra.Account;

/// <summary>What a player needs an account of his own for, and the texts that explain it to a guest.</summary>
public sealed class PreRegistrationPayload
{
    /// <summary>Null for a guest who only wants to keep his avatar while he is away.</summary>
    public Wish? Wish { get; init; }

    /// <summary>The localization key of the reason.</summary>
    public string? Type { get; init; }

    /// <summary>The localization key of the headline; if empty, the default headline is shown.</summary>
    public string? Title { get; init; }

    public string Layer { get; init; } = "Front";
}
