/*
 * Picks a handler by the reward's type and starts it. The result lets the caller fall back to
 * another display if no handler fits.
 */
using static Vyx2.Rewards.CollectTypeConstants;

namespace Vyx2.Rewards;

/// <summary>Opens the screen for the waiting rewards of a type.</summary>
public sealed class CollectsController : BaseController
{
    /// <returns>Whether the type has a screen of its own.</returns>
    public bool ShowCollects(string? collectsType)
    {
        var handler = HandlerFor(collectsType);
        handler?.GetCollects(forceUpdate: handler is QuestItemCollectsHandler);
        // True means that a handler was found, not that any reward is waiting or has been shown.
        return handler is not null;
    }

    /// <summary>
    /// Exact types are tried first, then the quest marker anywhere in the type. Null and unknown
    /// types give null. A new type needs an arm here to get its own screen.
    /// </summary>
    private static CollectsHandler? HandlerFor(string? type) => type switch
    {
        WelcomeGiftCollectsKey => new WelcomeGiftCollectsHandler(),
        GeneralGiftCollectsKey => new GeneralGiftCollectsHandler(),
        WeeklyGiftCollectsKey => new WeeklyGiftCollectsHandler(),
        PackageBundleItemCollectKey => new PurchasedItemsCollectsHandler(),
        CompetitionCollectKey => new CompetitionCollectsHandler(),
        RedeemItemCollectKey => new GenericItemsCollectsHandler(RedeemItemCollectKey, "VYX2_GIFTS_YOURGIFT"),
        DailyVIPGiftCollects10Key or DailyVIPGiftCollects30Key or DailyVIPGiftCollects40Key => new OpenRewardCenterCollectsHandler(type),
        DailyGiftCollectsKey => new DailyGiftCollectsHandler(type),
        not null when type.Contains(QuestPostFixKey, StringComparison.Ordinal) => new QuestItemCollectsHandler(type),
        _ => null,
    };
}
