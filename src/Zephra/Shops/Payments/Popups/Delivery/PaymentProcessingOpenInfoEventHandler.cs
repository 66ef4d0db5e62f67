/*
 * Opens the membership popup with the message that a payment is being processed.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class PaymentProcessingOpenInfoEventHandler(IViewManager viewManager) : VipPopupHandler<PaymentProcessingOpenInfoEvent>(viewManager)
{
    /// <summary>
    /// Replaces the default "Front" layer with the one from the event.
    /// </summary>
    protected override string GetLayer(PaymentProcessingOpenInfoEvent e) => e.Layer;

    protected override VipPopupViewModelBase CreateModel(PaymentProcessingOpenInfoEvent e) => ViewModelFactory.Create<PaymentProcessingViewModel>();
}
