using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A screen on which packages are bought, one at a time.</summary>
public abstract class PackageBuyerViewModel(IPaymentsController payments) : ViewModel
{
    private readonly CancellationTokenSource work = new();

    protected enum Outcome
    {
        /// <summary>The page or the store has opened.</summary>
        Started,
        Aborted,
        Failed,

        /// <summary>Another purchase was under way, or the screen has gone.</summary>
        Dropped,
    }

    public bool ProcessingPurchase { get; private set => SetField(ref field, value); }

    protected IPaymentsController Payments { get; } = payments;

    /// <summary>Ends with the screen.</summary>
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

    /// <summary>The player has been told of a failure when this ends.</summary>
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
