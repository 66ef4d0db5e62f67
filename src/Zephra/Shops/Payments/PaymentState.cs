namespace Zephra.Shops;

public sealed record PaymentState(bool InProgress)
{
    /// <summary>Outside the catalogue's region, so that a new catalogue leaves it alone.</summary>
    internal void Store() => ServiceLocator.GetInstance<ICacheProvider>().SessionCache.SetValue(PaymentCacheConstant.PAYMENT_IN_PROGRESS, this, "");
}
