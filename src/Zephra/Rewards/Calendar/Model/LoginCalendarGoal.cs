namespace Zephra.Rewards;

/// <summary>What a number of days brings.</summary>
public sealed class LoginCalendarGoal(
    LoginCalendarGoalState status, string goalId, int targetValue, string? xpReward, object? itemReward, CurrencyReward? currencyReward) : ObservableObject
{
    public LoginCalendarGoalState Status { get; set => SetField(ref field, value); } = status;

    public string GoalId { get; set; } = goalId;

    /// <summary>The days that it takes.</summary>
    public int TargetValue { get; set; } = targetValue;

    public CurrencyReward? CurrencyReward { get; set; } = currencyReward;

    /// <summary>As the backend wrote it, for showing only.</summary>
    public string? XpReward { get; set; } = xpReward;

    /// <summary>The item's look-up id, until the service has put its relation here.</summary>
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
