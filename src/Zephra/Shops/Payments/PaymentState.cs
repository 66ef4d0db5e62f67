namespace Zephra.Shops;

public sealed record PaymentState(bool InProgress)
{
    /// <summary>Stores the state outside the cache region of the packages, so that it survives when they are reloaded.</summary>
    internal void Store() => ServiceLocator.GetInstance<ICacheProvider>().SessionCache.SetValue(PaymentCacheConstant.PAYMENT_IN_PROGRESS, this, "");
}
