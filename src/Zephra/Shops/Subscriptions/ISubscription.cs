namespace Zephra.Shops;

public interface ISubscription
{
    string? GameId { get; }

    PaymentPlatform PaymentPlatform { get; }

    /// <summary>The date of the next renewal, in UTC.</summary>
    DateTime NextRenewalDate { get; }

    string PackageId { get; }

    string GameName { get; }

    bool IsThisGame { get; }

    bool IsRecurringPayment();
}
