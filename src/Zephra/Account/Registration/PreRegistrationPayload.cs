namespace Zephra.Account;

/// <summary>The texts that explain to a guest why he should register.</summary>
public sealed class PreRegistrationPayload
{
    /// <summary>The localization key of the reason.</summary>
    public string? Type { get; init; }

    /// <summary>The localization key of the headline; if empty, the default headline is shown.</summary>
    public string? Title { get; init; }

    public string Layer { get; init; } = "Front";
}
