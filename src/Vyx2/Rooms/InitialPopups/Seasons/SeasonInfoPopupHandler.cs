using System.Globalization;
using Vyx2.Account;
using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>Introduces one seasonal event while it runs.</summary>
public sealed class SeasonInfoPopupHandler(SeasonPopupInfo info) : InitialPopupHandlerBase
{
    private readonly string season = RunningSeason.Name;

    private static DateTime Today => CurrentServerTime.LocalNow.Date;

    private static string TodaysMarker => Today.ToString(CultureInfo.InvariantCulture);

    /// <summary>Several players may share a machine, and each of them is introduced to the season.</summary>
    private string Key => info.ConfigUniqueId + Current.Profile?.Id;

    private static bool IsOnTour => TourGuide.Current is { IsResting: false };

    /// <summary>Waits for the end of a chapter of the tour, also if the player begins another one before he could be told.</summary>
    public override async Task<bool> Greet(CancellationToken token)
    {
        do
        {
            await App.Loop.Until(static () => !IsOnTour, token);
            if (await base.Greet(token))
                return true;
        }
        while (IsOnTour);
        return false;
    }

    /// <summary>Not shown if the season has ended while the popup was waiting.</summary>
    public override async Task<bool> ShouldShow(CancellationToken cancellationToken) =>
        UnaskedPopups.AreWanted
        && season == RunningSeason.Name
        && !IsOnTour
        && await CheckQuestConditions(cancellationToken)
        && CheckDailyCondition()
        && CheckConfigDate();

    public override async Task ShowPopupAsync(CancellationToken token)
    {
        var view = await Managers.ViewManager.OpenExclusiveTemplateAsync<IEventInfoPopup>(info.EventInfoPopupSettings.TemplateCatalogKey, "Back", token);
        if (view is not null)
        {
            view.SetModel(info);
            App.Settings.Set(Key, TodaysMarker);
        }

        CloseWith(view);
    }

    private async Task<bool> CheckQuestConditions(CancellationToken token) =>
        !await QuestStateConditionChecker.CheckForConditions(token, info.HideConditions) &&
        await QuestStateConditionChecker.CheckForConditions(token, info.ShowConditions);

    private bool CheckDailyCondition() => !info.ShowOnceADay || App.Settings.GetText(Key) != TodaysMarker;

    private bool CheckConfigDate() => string.IsNullOrEmpty(info.UntilDate) || DateTime.Parse(info.UntilDate, CultureInfo.InvariantCulture) >= Today;
}
