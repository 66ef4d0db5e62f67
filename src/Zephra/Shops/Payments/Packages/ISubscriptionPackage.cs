namespace Zephra.Shops;

public interface ISubscriptionPackage : IPackage
{
    string MonthlyCost { get; }

    int Months { get; }

    SubscriptionState State { get; }

    /// <summary>Where the player has subscribed, if that is another game.</summary>
    string? GameName { get; }
}
