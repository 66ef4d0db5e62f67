namespace Zephra.Shops;

/// <summary>A special offer for new players.</summary>
public interface IWelcomePackage : IPackage
{
    int Days { get; }

    /// <summary>The time at which the offer ends, in UTC.</summary>
    DateTime Expiration { get; }

    bool CanShowPaymentTimer { get; set; }

    WelcomePackageType Type { get; set; }
}
