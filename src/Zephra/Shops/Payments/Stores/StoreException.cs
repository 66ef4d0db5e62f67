namespace Zephra.Shops;

/// <summary>The store could not be started, or did not list its products.</summary>
public sealed class StoreException(InitializationFailureReason failureReason, string message) : ServiceException(message)
{
    public InitializationFailureReason FailureReason { get; } = failureReason;
}
