namespace Zephra.Shops;

/// <summary>Sells packages for real money.</summary>
public interface IPaymentsController
{
    /// <summary>Asks again what is for sale.</summary>
    Task SetupPackages(CancellationToken token);

    /// <summary>Null where no welcome offer applies to the player.</summary>
    Task<IWelcomePackage?> GetWelcomePackage(CancellationToken token);
}
