namespace Zephra.Shops;

/// <summary>The store did not start, or did not tell what it sells.</summary>
public sealed class StoreException(InitializationFailureReason failureReason, string message) : ServiceException(message)
{
    public InitializationFailureReason FailureReason { get; } = failureReason;
}
