namespace Zephra.Shops;

/// <summary>The payment providers, with the numbers of the subscriptions service.</summary>
public enum PaymentProviderIdentifier
{
    Unknown = 0,
    Dibs = 1,
    Ingenico = 2,
    GooglePlay = 3,
    Boku = 4,
    AppleStore = 5,
    AmazonStore = 6,
    Generous = 7,
    Adyen = 8,
    Udp = 9,
}
