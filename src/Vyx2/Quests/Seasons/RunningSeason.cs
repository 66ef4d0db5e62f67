using Vyx2.Core;
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Quests;

/// <summary>
/// The season in which the player is. It determines the story, the currency and the seasonal screens. If a season ends while he plays, he stays in
/// it until he enters another room.
/// </summary>
public static class RunningSeason
{
    private const string ConfigKey = "season";

    /// <summary>Stands for the name where the backend tells only when the season ends. It has but one, so its files need no name.</summary>
    private const string Unnamed = "unnamed";

    private static readonly StaticState<(string Name, DateTime? End)?> Known = new(() => null);

    /// <summary>Whether the season has not begun yet. If the way into a room fails or is given up meanwhile, it begins on the way into the next.</summary>
    private static readonly StaticState<bool> HasToBegin = new(() => false);

    /// <summary>Name of the season, which is part of its asset keys. Empty if there is no season.</summary>
    public static string Name => (Known.Value ??= Read()).Name;

    /// <summary>End of the season in UTC, or null if there is no season.</summary>
    public static DateTime? End => (Known.Value ??= Read()).End;

    public static bool IsOver => Known.Value?.End <= CurrentServerTime.UtcNow;

    public static bool IsLastDay => !IsOver && End <= Today.Date.AddDays(1);

    /// <summary>Whether a season begins when the player next enters a room.</summary>
    public static bool BeginsInNextRoom => HasToBegin.Value || IsOver;

    /// <summary>The asset key of a file that every season has under the same name.</summary>
    public static string KeyOf(string asset) => Name == Unnamed ? asset : $"seasons/{Name}/{asset}";

    /// <summary>Called when the player enters a room. Loads the settings of a new day and, if his season has ended, starts the next one.</summary>
    /// <param name="isOver">Whether his season had ended when his place was reserved. The server then starts the next season for him.</param>
    /// <param name="ct">Cancels entering the room.</param>
    public static async Task Renew(bool isOver, CancellationToken ct)
    {
        if (!RemoteConfigService.Instance.IsOfToday)
            await RemoteConfigService.Instance.FetchConfigs(ct);

        // If the settings of the next season have not arrived yet, the player stays in the old one.
        var next = Read();
        if (isOver && next != Known.Value)
            (Known.Value, HasToBegin.Value) = (next, true);
        if (!HasToBegin.Value)
            return;

        await Begin(ct);
        HasToBegin.Value = false;
    }

    private static async Task Begin(CancellationToken ct)
    {
        await Wallet.ReadAnew(ct);
        ServiceLocator.GetInstance<IQuestRepository>().ClearCache();
        PickupManager.Instance.Reset();
        PickupManager.Instance.Initialize();

        var story = ServiceLocator.GetInstance<ISeasonalEventController>();
        story.Clear();
        await story.Initialize(ct);
        SeasonalEventGlobalContainer.Create();
        ServiceLocator.GetInstance<ISpecialCurrencyBarController>().ShowActiveSpecialResourceBar();
        SeasonInfoPopupsHandler.GreetAnew(DataModels.Get<UserSession>().CancellationToken).Detach("The player was not told of the new season");
    }

    private static (string Name, DateTime? End) Read()
    {
        DateTime? end = SeasonEnd.TryGet(out var utc) ? utc : null;
        var name = RemoteConfigData.TryGetValue(ConfigKey, out string? told) ? told! : end > CurrentServerTime.UtcNow ? Unnamed : "";

        // The end of the last season may stay in the settings when there is none.
        return (name, name.Length > 0 ? end : null);
    }
}
