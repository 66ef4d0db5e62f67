namespace Zephra.Shops;

/// <summary>Marks the payloads of a <see cref="PaymentEvent"/>.</summary>
public interface IPaymentPayload;
