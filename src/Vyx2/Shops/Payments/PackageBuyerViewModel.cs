using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The view model of a screen that sells packages. Only one purchase can run at a time.</summary>
public abstract class PackageBuyerViewModel(IPaymentsController payments) : ViewModel
{
    private readonly CancellationTokenSource work = new();

    protected enum Outcome
    {
        /// <summary>The payment page or the store has opened.</summary>
        Started,
        Aborted,
        Failed,

        /// <summary>Nothing was bought, because another purchase was running or the screen has closed.</summary>
        Dropped,
    }

    public bool ProcessingPurchase { get; private set => SetField(ref field, value); }

    protected IPaymentsController Payments { get; } = payments;

    /// <summary>Cancelled when the screen closes.</summary>
    protected CancellationToken Lifetime => work.Token;

    public override void Dispose()
    {
        work.Cancel();
        base.Dispose();
    }

    protected void TellOfPaymentInProgress()
    {
        if (Payments.IsPaymentInProgress())
            EventBus.Instance.Publish(new PaymentProcessingOpenInfoEvent("Critical"));
    }

    /// <summary>Runs a purchase. If it fails, the player has been told when this method returns.</summary>
    protected async Task<Outcome> Buy(Func<Task> purchase)
    {
        if (ProcessingPurchase || IsClosed)
            return Outcome.Dropped;

        ProcessingPurchase = true;
        try
        {
            await purchase();
            return Outcome.Started;
        }
        catch (OperationCanceledException)
        {
            return Outcome.Dropped;
        }
        catch (PurchaseAbortedException e)
        {
            VipStoreUtils.HandlePurchaseAborted(e.FailureReason);
            return Outcome.Aborted;
        }
        catch (Exception e)
        {
            VipStoreUtils.HandlePurchaseFailed(e);
            return Outcome.Failed;
        }
        finally
        {
            ProcessingPurchase = false;
        }
    }
}
