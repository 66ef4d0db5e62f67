/*
 * Carries a calendar as the backend's JSON gives it, whether it was fetched or comes back after
 * days were added or skipped. ToCalendar converts it, goal by goal, into the LoginCalendar that
 * the screens use.
 */
namespace Zephra.Rewards;

public sealed class GetLoginCalendarResponse
{
    public string? ProfileId { get; set; }

    public string? GameId { get; set; }

    public int Progress { get; set; }

    public string? DefinitionId { get; set; }

    public DateTimeOffset StartDate { get; set; }

    public DateTimeOffset EndDate { get; set; }

    public string? PreviewImageId { get; set; }

    /// <summary>
    /// Stays empty if the JSON has no goals or null, since LoginCalendarRequest.Read ignores null
    /// values.
    /// </summary>
    public GoalDataModel[] Goals { get; set; } = [];

    public int SkipDayPriceHard { get; set; }

    public KeptRewards? Kept { get; set; }

    /// <summary>Gives a calendar whose goals still name their items by look-up id.</summary>
    internal LoginCalendar ToCalendar() => new()
    {
        Progress = Progress,
        DefinitionId = DefinitionId,
        StartDate = StartDate,
        EndDate = EndDate,
        NextMonthPreview = PreviewImageId,
        Goals = [.. Goals.Select(static goal => goal.ToGoal())],
        SkipDayPriceHard = SkipDayPriceHard,
        Kept = Kept,
    };
}
