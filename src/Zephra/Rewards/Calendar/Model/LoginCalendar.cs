/*
 * Keeps the data of one month's calendar, with Progress and Goals as observable properties.
 * CopyFrom refreshes an existing instance from another one.
 */
namespace Zephra.Rewards;

public sealed class LoginCalendar : ObservableObject, ILoginCalendar
{
    public string? DefinitionId { get; set; }

    public int Progress { get; set => SetField(ref field, value); }

    public DateTimeOffset StartDate { get; set; }

    public DateTimeOffset EndDate { get; set; }

    public string? NextMonthPreview { get; set; }

    public List<LoginCalendarGoal> Goals { get; set => SetField(ref field, value); } = [];

    public int SkipDayPriceHard { get; set; }

    public KeptRewards? Kept { get; set; }

    public LoginCalendarGoal? GetGoal(string goalId) => Goals.Find(goal => goal.GoalId == goalId);

    /// <summary>Takes over new values but keeps the list and its goals as objects, because screens are bound to them.</summary>
    internal void CopyFrom(LoginCalendar other)
    {
        Progress = other.Progress;
        DefinitionId = other.DefinitionId;
        StartDate = other.StartDate;
        EndDate = other.EndDate;
        NextMonthPreview = other.NextMonthPreview;
        SkipDayPriceHard = other.SkipDayPriceHard;
        Kept = other.Kept;

        // Goals are paired by position, not by id. With 5 goals here and 3 in the other calendar,
        // kept is 3, two are removed and three overwritten; with 3 and 5, none is removed and the
        // last two are added as the other calendar's own objects.
        var kept = Math.Min(Goals.Count, other.Goals.Count);
        Goals.RemoveRange(kept, Goals.Count - kept);
        for (var i = 0; i < kept; i++)
            Goals[i].CopyFrom(other.Goals[i]);
        Goals.AddRange(other.Goals.Skip(kept));
    }
}
