namespace Zephra.Rewards;

public sealed class GoalDataModel
{
    public string GoalId { get; set; } = "";

    public int TargetValue { get; set; }

    /// <summary>The name of a <see cref="LoginCalendarGoalState"/>.</summary>
    public string? Status { get; set; }

    public CurrencyReward[] CurrencyRewards { get; set; } = [];

    public string? XpReward { get; set; }

    public string[] ItemRewards { get; set; } = [];

    /// <summary>Keeps only the first reward of each kind, because a goal shows only one.</summary>
    internal LoginCalendarGoal ToGoal()
    {
        if (!Enum.TryParse<LoginCalendarGoalState>(Status, out var state) || !Enum.IsDefined(state))
        {
            Report.Error($"goal status is not valid {Status} GoalId:{GoalId}");
            state = LoginCalendarGoalState.Incomplete;
        }

        return new LoginCalendarGoal(state, GoalId, TargetValue, XpReward, ItemRewards.FirstOrDefault(), CurrencyRewards.FirstOrDefault());
    }
}
