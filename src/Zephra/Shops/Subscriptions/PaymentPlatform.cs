namespace Zephra.Shops;

public enum PaymentPlatform
{
    Web = 1,
    Android = 2,
    IOS = 3,

    /// <summary>An alternative store for Android.</summary>
    UDP = 4,
}
