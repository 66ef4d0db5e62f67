namespace Zephra.Account;

/// <summary>What a guest has said of himself at one step of his registration.</summary>
public sealed class RegistrationPayload
{
    /// <summary>The year of his birth.</summary>
    public AgeModel? AgeModel { get; init; }

    public RegistrationData? RegistrationData { get; init; }

    /// <summary>Why he could not be registered.</summary>
    public string? RegistrationError { get; init; }

    /// <summary>Asked of those who are too young to decide for themselves.</summary>
    public string? ParentEmail { get; init; }
}
