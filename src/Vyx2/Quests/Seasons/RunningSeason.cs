using Vyx2.Core;
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Quests;

/// <summary>
/// The season whose story, finds and screens the player has. Its files have the same names as those of any other. Whoever plays when it
/// ends stays in it until he enters a room anew.
/// </summary>
public static class RunningSeason
{
    private const string ConfigKey = "season";

    private static readonly StaticState<(string Name, DateTime? End)?> Known = new(() => null);

    /// <summary>The name of its folders; empty where no season runs.</summary>
    public static string Name => (Known.Value ??= Read()).Name;

    /// <summary>In UTC; null where no season runs.</summary>
    public static DateTime? End => (Known.Value ??= Read()).End;

    public static bool IsOver => Known.Value?.End <= CurrentServerTime.UtcNow;

    /// <summary>The key of one of its assets.</summary>
    public static string KeyOf(string asset) => $"seasons/{Name}/{asset}";

    /// <summary>Takes a player who enters a room into the festivals of a new day, and into the season of the new month if his own is over.</summary>
    /// <param name="isOver">Whether it was when the service gave him his place, for then it has begun the new one for him.</param>
    /// <param name="ct">Ends the entry.</param>
    public static async Task Renew(bool isOver, CancellationToken ct)
    {
        if (!RemoteConfigService.Instance.IsOfToday)
            await RemoteConfigService.Instance.FetchConfigs(ct);
        // While the settings of the new season have not come, he stays in his own.
        var (last, next) = (Known.Value, Read());
        if (!isOver || next == last)
            return;

        Known.Value = next;
        try
        {
            await Begin(ct);
        }
        catch
        {
            // The next room tries again.
            Known.Value = last;
            throw;
        }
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
        SeasonInfoPopupsHandler.GreetInNewSeason(DataModels.Get<UserSession>().CancellationToken).Detach("The player was not told of the new season");
    }

    private static (string Name, DateTime? End) Read() => (RemoteConfigData.GetStringValue(ConfigKey), SeasonEnd.TryGet(out var end) ? end : null);
}
