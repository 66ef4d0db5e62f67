namespace Zephra.Account;

/// <summary>The data that a guest has entered in one step of his registration.</summary>
public sealed class RegistrationPayload
{
    /// <summary>The year of birth that the guest has chosen.</summary>
    public AgeModel? AgeModel { get; init; }

    public RegistrationData? RegistrationData { get; init; }

    /// <summary>The reason why the registration failed.</summary>
    public string? RegistrationError { get; init; }

    /// <summary>The key of the sentence that explains the failure; null for the general one.</summary>
    public string? FailureKey { get; init; }

    /// <summary>The key of the sentence that tells a child why his parents are needed now; null for the general one.</summary>
    public string? ParentsReason { get; init; }

    /// <summary>A parent's e-mail address; only underage players are asked for one.</summary>
    public string? ParentEmail { get; init; }
}
