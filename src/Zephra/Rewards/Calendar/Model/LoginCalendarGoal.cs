namespace Zephra.Rewards;

/// <summary>A reward of the calendar and the number of days that it takes.</summary>
public sealed class LoginCalendarGoal(
    LoginCalendarGoalState status, string goalId, int targetValue, string? xpReward, object? itemReward, CurrencyReward? currencyReward) : ObservableObject
{
    public LoginCalendarGoalState Status { get; set => SetField(ref field, value); } = status;

    public string GoalId { get; set; } = goalId;

    /// <summary>The number of days that the goal takes.</summary>
    public int TargetValue { get; set; } = targetValue;

    public CurrencyReward? CurrencyReward { get; set; } = currencyReward;

    /// <summary>The experience as a text of the backend, for display only.</summary>
    public string? XpReward { get; set; } = xpReward;

    /// <summary>The item's look-up id, which <see cref="LoginCalendarService"/> replaces by the <see cref="Shops.IItemRelation"/>.</summary>
    public object? ItemReward { get; set; } = itemReward;

    internal void CopyFrom(LoginCalendarGoal other)
    {
        Status = other.Status;
        GoalId = other.GoalId;
        TargetValue = other.TargetValue;
        XpReward = other.XpReward;
        ItemReward = other.ItemReward;
        CurrencyReward = other.CurrencyReward;
    }
}
