using System.ComponentModel;

namespace Zephra.Rewards;

/// <summary>The calendar of one month, which rewards players for coming back each day.</summary>
public interface ILoginCalendar : INotifyPropertyChanged
{
    string? DefinitionId { get; set; }

    /// <summary>The number of days on which the player has come, plus those that he has bought.</summary>
    int Progress { get; set; }

    DateTimeOffset StartDate { get; set; }

    DateTimeOffset EndDate { get; set; }

    /// <summary>The id of the picture that announces the next month.</summary>
    string? NextMonthPreview { get; set; }

    List<LoginCalendarGoal> Goals { get; set; }

    int SkipDayPriceHard { get; set; }

    /// <summary>What waits from past months; null if nothing does.</summary>
    KeptRewards? Kept { get; set; }
}
