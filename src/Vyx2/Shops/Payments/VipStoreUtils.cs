/*
 * Turns failures into popups on the event bus, with reports for the maintainers where the cause
 * calls for one. ReportingFailures wraps a loading task and sends store exceptions through
 * HandleStoreFailure, while the purchase handlers are called directly with a reason or an
 * exception.
 */
using Vyx2.Analytics;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Reports failures of the store and of purchases to the player.</summary>
public static class VipStoreUtils
{
    /// <summary>
    /// The general text, used for service failures and for each store failure except
    /// PurchasingUnavailable.
    /// </summary>
    private const string StoreDidNotStart = "ZEP_ERROR_INITIALIZING_APP_STORE";

    public static void HandlePurchaseAborted(PurchaseFailureReason reason)
    {
        VYX2Analytics.LogError("Purchase Aborted", new Dictionary<string, object> { ["failureReason"] = reason.ToString() }, allowScreenshot: false);
        new PaymentAbortedEventHandler(EventBus.Instance).HandlePurchaseAborted(reason);
    }

    public static void HandlePurchaseFailed(Exception failure)
    {
        // The details go only to the report; the popup carries nothing of the exception.
        Report.Exception(failure);
        EventBus.Instance.Publish(new GenericErrorPopupEvent());
    }

    public static void HandleStoreFailure(InitializationFailureReason reason)
    {
        // Only these two reasons are reported. AppNotKnown, for example, is reported and shows the
        // general text, while PurchasingUnavailable is not reported but has a text of its own.
        if (reason == InitializationFailureReason.NoProductsAvailable)
            Report.Error("No products available for purchase, Typically indicates a configuration error.");
        else if (reason == InitializationFailureReason.AppNotKnown)
            Report.Error("The store reported the app as unknown. Typically indicates the app has not been created on the relevant developer portal, or the wrong identifier has been configured.");

        var body = reason == InitializationFailureReason.PurchasingUnavailable ? "ZEP_STORE_ERROR_PURCHASINGUNAVAILABLE" : StoreDidNotStart;
        EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = body });
    }

    /// <summary>Waits for a loading task, and tells the player if the store or its products are not available.</summary>
    public static async Task ReportingFailures(this Task loading)
    {
        try
        {
            // Exceptions of other types, such as a cancellation, pass on to the caller. After a
            // caught failure the returned task completes normally, so its completion does not
            // prove that anything was loaded.
            await loading;
        }
        catch (StoreException e)
        {
            HandleStoreFailure(e.FailureReason);
        }
        catch (ServiceException)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = StoreDidNotStart });
        }
    }
}
