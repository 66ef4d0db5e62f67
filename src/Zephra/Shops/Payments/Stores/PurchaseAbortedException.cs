/*
 * Thrown by MobileIAPStore.Purchase while another purchase is still being started.
 */
namespace Zephra.Shops;

public sealed class PurchaseAbortedException(PurchaseFailureReason failureReason) : ServiceException($"Purchase aborted with reason: {failureReason}")
{
    public PurchaseFailureReason FailureReason { get; } = failureReason;
}
