using Vyx2.Account;
using Zephra.Creations;

namespace Vyx2.Quests;

/// <summary>Reports an action of the player that may count for a daily goal.</summary>
public sealed class DailyQuestClientProgressEvent : EventBase
{
    /// <param name="type">Id of the daily goal for which the action counts.</param>
    /// <param name="occasion">What the action was about, if that counts only once a day.</param>
    public DailyQuestClientProgressEvent(string type, string? occasion = null)
    {
        (Type, Occasion) = (type, occasion);
        FlowEvents.Raise(VYXEvents.DailyQuestProgressedEvent, type);
    }

    public string Type { get; }

    public string? Occasion { get; }

    /// <summary>The player has come to a home, his own or another one.</summary>
    public static DailyQuestClientProgressEvent VisitTo(PGCDownloadingInfoBase home) =>
        new(home.Owner == Current.Profile?.Id ? DailyQuestId.RandomDailyVisitMyHome : DailyQuestId.RandomDailyVisitHome, home.Id);
}
