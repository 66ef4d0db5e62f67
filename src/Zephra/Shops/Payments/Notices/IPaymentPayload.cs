namespace Zephra.Shops;

/// <summary>Marks what a <see cref="PaymentEvent"/> can carry.</summary>
public interface IPaymentPayload;
