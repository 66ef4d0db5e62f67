namespace Zephra.Shops;

/// <summary>A limited-time offer for players without a VIP membership, usually soon after they joined.</summary>
public interface IWelcomePackage : IPackage
{
    int Days { get; }

    /// <summary>The time at which the offer ends, in UTC.</summary>
    DateTime Expiration { get; }

    bool CanShowPaymentTimer { get; set; }

    WelcomePackageType Type { get; set; }
}
