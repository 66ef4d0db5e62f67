namespace Zephra.Shops;

/// <summary>What a new player is offered once.</summary>
public interface IWelcomePackage : IPackage
{
    int Days { get; }

    /// <summary>In universal time.</summary>
    DateTime Expiration { get; }

    bool CanShowPaymentTimer { get; set; }

    WelcomePackageType Type { get; set; }
}
