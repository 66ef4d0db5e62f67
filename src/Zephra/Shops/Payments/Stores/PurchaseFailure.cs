namespace Zephra.Shops;

/// <summary>A purchase that did not come about.</summary>
public static class PurchaseFailure
{
    public enum FailureSeverity
    {
        /// <summary>It is tried again.</summary>
        Retrying = 0,

        Fatal = 1,

        /// <summary>Nothing was paid yet.</summary>
        PrePayment = 2,
    }
}
