namespace Zephra.Shops;

/// <summary>As the subscriptions service names them.</summary>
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
