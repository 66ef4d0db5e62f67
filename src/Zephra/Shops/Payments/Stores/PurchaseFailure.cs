namespace Zephra.Shops;

/// <summary>Describes how serious a failed purchase is.</summary>
public static class PurchaseFailure
{
    public enum FailureSeverity
    {
        /// <summary>The purchase is being retried.</summary>
        Retrying = 0,

        Fatal = 1,

        /// <summary>The purchase failed before anything was paid.</summary>
        PrePayment = 2,
    }
}
