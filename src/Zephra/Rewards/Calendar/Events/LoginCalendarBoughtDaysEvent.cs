namespace Zephra.Rewards;

public sealed class LoginCalendarBoughtDaysEvent(int boughtDays, int paidPrice) : EventBase
{
    public int BoughtDays { get; } = boughtDays;

    /// <summary>The price in hard currency.</summary>
    public int PaidPrice { get; } = paidPrice;
}
