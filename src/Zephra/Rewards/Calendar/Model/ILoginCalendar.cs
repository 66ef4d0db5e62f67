using System.ComponentModel;

namespace Zephra.Rewards;

/// <summary>The rewards of one month for coming back.</summary>
public interface ILoginCalendar : INotifyPropertyChanged
{
    string? DefinitionId { get; set; }

    /// <summary>The days on which the player has come, and those that he has bought.</summary>
    int Progress { get; set; }

    DateTimeOffset StartDate { get; set; }

    DateTimeOffset EndDate { get; set; }

    /// <summary>The id of a picture.</summary>
    string? NextMonthPreview { get; set; }

    List<LoginCalendarGoal> Goals { get; set; }

    int SkipDayPriceHard { get; set; }
}
