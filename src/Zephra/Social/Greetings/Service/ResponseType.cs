namespace Zephra.Social;

/// <summary>The possible outcomes of sending a greeting.</summary>
public enum ResponseType
{
    Succeeded = 0,
    FailedNoMoreGreetingsAllowed = 1,
    FailedCannotAfford = 2,
    FailedDefinitionNotFound = 3,
    FailedReceiverLevelTooLow = 4,
    FailedReceiverHasLeft = 5,
}
