namespace Zephra.Shops;

public interface ISubscriptionPackage : IPackage
{
    string MonthlyCost { get; }

    int Months { get; }

    SubscriptionState State { get; }

    /// <summary>The name of the other game in which the player has this subscription; null if he has it in this game or not at all.</summary>
    string? GameName { get; }
}
