namespace Zephra.Shops;

/// <summary>Marks the payloads of a <see cref="BasketEvent"/>.</summary>
public interface IBasketPayload;
