namespace Zephra.Account;

/// <summary>Why a guest is offered to register.</summary>
public sealed class PreRegistrationPayload
{
    /// <summary>The key of the reason.</summary>
    public string? Type { get; init; }

    /// <summary>The key of the headline; the usual one where it is empty.</summary>
    public string? Title { get; init; }

    public string Layer { get; init; } = "Front";
}
