namespace Zephra.Social;

/// <summary>What can become of a greeting.</summary>
public enum ResponseType
{
    Succeeded = 0,
    FailedNoMoreGreetingsAllowed = 1,
    FailedCannotAfford = 2,
    FailedDefinitionNotFound = 3,
    FailedReceiverLevelTooLow = 4,
}
