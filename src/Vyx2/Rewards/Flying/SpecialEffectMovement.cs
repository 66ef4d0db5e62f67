/*
 * Gathers reward amounts in pending and lets them fly once config, canvas and templates are there.
 * PlayAnimation and VerifyFame, which listens to reward events, add amounts and start the chain
 * LoadConfigData, SetupAndLoadData, PlayIfLoaded. The chain stops wherever something is not ready,
 * and the next finished load or the next effect enters it again. Init has to run before reward
 * events can start a flight, while direct calls load what they need. SetDataForShopping has to
 * come before the reward event of its purchase, because it stores the place and the fame by which
 * VerifyFame treats that event.
 */
using System.Numerics;
using Vyx2.Core;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Shows fame, coins and diamonds that fly to their counters. This is only a picture and never changes a balance.</summary>
public sealed class SpecialEffectMovement : IDisposable
{
    public const string GivingGiftRewardSource = "GivingGift";
    public const string ReactionToContentRewardSource = "Reaction to content";
    public const string InteractingWithPetRewardSource = "InteractingWithPet";
    public const string PetPetReward = "PetPetReward";
    public const string SuccessfulPurchase = "SuccessfulPurchase";
    public const string CommentReceived = "CommentReceived";
    public const string CreationPublished = "CreationPublished";
    public const string FirstArtbookCreatedAchievement = "FirstArtbookCreatedAchievement";
    public const string FirstLooksCreatedAchievement = "FirstLooksCreatedAchievement";
    public const string FirstWAYDCreatedAchievement = "FirstWAYDCreatedAchievement";
    public const string FirstMovieCreatedAchievement = "FirstMovieCreatedAchievement";
    public const string FirstTimeUpdatedProfilePopupAchievement = "FirstTimeUpdatedProfilePopupAchievement";
    public const string MiniGameWon = "MiniGameWon";
    public const string MiniGameWithFriend = "MiniGameWithFriend";

    private static readonly StaticState<SpecialEffectMovement> Only = new(() => new SpecialEffectMovement());

    /// <summary>
    /// Holds loaders that are still running as well as finished ones, so a key that is in here is
    /// not requested again.
    /// </summary>
    private readonly Dictionary<string, IAssetLoader<SceneObject>> templates = [];
    private IAssetLoader<RewardConfig>? rewardConfig;
    private IAssetLoader<SpecialEffectConfig>? effectConfig;
    private EffectCanvas? canvas;
    private Transform? startTransform;
    /// <summary>
    /// Amounts that have not flown yet. They are taken out all together, and the default value
    /// means that nothing waits.
    /// </summary>
    private (long Fame, int GlintCoins, int Diamonds, int Seasonal) pending;
    /// <summary>
    /// Null until a seasonal currency has been found. It keeps its value after the flight, so later
    /// effects reach the seasonal launch too, with an amount of 0 that EffectCanvas ignores.
    /// </summary>
    private (string Currency, string Template)? season;
    /// <summary>
    /// Shared by everything in pending, so the last call also decides for earlier amounts whether
    /// they fly on to the counters.
    /// </summary>
    private (Vector3 Start, bool MovesToCurrencyBar) latest;
    private Vector3? shopPosition;
    /// <summary>
    /// Null if no purchase is expected or the rates were not loaded when it began. Null equals no
    /// Xp, so then only the reward's id can identify the purchase.
    /// </summary>
    private long? expectedFame;

    public static SpecialEffectMovement Instance => Only.Value;

    private static Vector3 MiddleOfScreen => Managers.UIManager.RootCanvas.OrNull()?.Transform.Position ?? Vector3.Zero;

    /// <summary>Converts a place in the room into the place on the screen where an effect can start in front of it.</summary>
    public static Vector3 FromRoom(Vector3 place) => CurrentMultiplayerChatRoom.Value?.Camera.OrNull() is { } camera
        ? Managers.UIManager.Camera.ScreenToWorld(camera.WorldToScreen(place) with { Z = Managers.UIManager.RootCanvas!.PlaneDistance })
        : MiddleOfScreen;

    public void Init()
    {
        // Unbinding first keeps a repeated Init from binding the handler twice, which would count
        // each reward double.
        EventBus.Instance.UnbindFromEvent<RewardEvent>(VerifyFame);
        EventBus.Instance.BindToEvent<RewardEvent>(VerifyFame);
        LoadConfigData();
    }

    public void PlayAnimation(Transform start, long fame, int glintCoins, int diamonds, bool moveToCurrencyBar = true)
    {
        // SetDataForShopping falls back on this element when it gets no screen or cannot find the
        // one it is given.
        startTransform = start;
        PlayAnimation(start.Position, fame, glintCoins, diamonds, moveToCurrencyBar);
    }

    /// <summary>
    /// Lets rewards fly. If the pictures are still loading, the rewards of several calls fly together later, from the start of
    /// the last call.
    /// </summary>
    /// <param name="start">Where the flight starts.</param>
    /// <param name="fame">The amount of fame.</param>
    /// <param name="glintCoins">The number of coins.</param>
    /// <param name="diamonds">The number of diamonds.</param>
    /// <param name="moveToCurrencyBar">Whether the objects fly on to the counters after the burst.</param>
    /// <param name="otherCurrencies">Amounts of seasonal currencies. Only the currency of the running season flies.</param>
    public void PlayAnimation(
        Vector3 start, long fame, int glintCoins, int diamonds, bool moveToCurrencyBar = true, IReadOnlyDictionary<string, int>? otherCurrencies = null)
    {
        // This stands before the check for zero, so that a reward of seasonal currency alone still
        // flies. It adds its amount by itself once the season is known.
        if (otherCurrencies is { Count: > 0 })
            PlaySeasonal(start, otherCurrencies, moveToCurrencyBar).Detach("The season's currency does not fly");
        if (fame == 0 && glintCoins == 0 && diamonds == 0)
            return;

        // Adds instead of replacing: 10 fame and then 5 more during loading fly as one reward of
        // 15. Seasonal is carried over unchanged, because PlaySeasonal alone adds to it.
        pending = (pending.Fame + fame, pending.GlintCoins + glintCoins, pending.Diamonds + diamonds, pending.Seasonal);
        latest = (start, moveToCurrencyBar);
        LoadConfigData();
    }

    /// <summary>
    /// Sets the element from which the fame for the purchase that now begins will fly. If no screen is named, it flies from where the
    /// last effect began.
    /// </summary>
    public void SetDataForShopping(string? startLoadableId, string? startInstanceId, int glintCoinsSpent, int diamondsSpent)
    {
        if (!string.IsNullOrEmpty(startLoadableId))
            startTransform = GetUiTransform(startLoadableId, startInstanceId) ?? startTransform;
        // The remembered element may have been destroyed since, in which case the flight starts in
        // the middle of the screen.
        SetDataForShopping(startTransform.OrNull()?.Position ?? MiddleOfScreen, glintCoinsSpent, diamondsSpent);
    }

    /// <summary>Sets the place from which the fame for the purchase that now begins will fly.</summary>
    public void SetDataForShopping(Vector3 start, int glintCoinsSpent, int diamondsSpent)
    {
        // The fame is worked out from the price, and a negative price counts as 0. With a rate of
        // 2 per coin and 3 per diamond, 30 coins and no diamonds give 30 * 2 + 0 * 3 = 60, so
        // VerifyFame takes the next reward with 60 Xp for this purchase.
        shopPosition = start;
        expectedFame = rewardConfig?.Result is { } rates
            ? Math.Max(glintCoinsSpent, 0L) * rates.FameRewardByGlintcoinShopping + Math.Max(diamondsSpent, 0L) * rates.FameRewardByDiamondShopping
            : null;
    }

    public void Clear()
    {
        // Loaders that are still running go on, but when they finish, PlayIfLoaded finds nothing
        // pending. Config, templates and canvas stay for the next effect.
        pending = default;
        canvas?.Clear();
    }

    public void Dispose()
    {
        EventBus.Instance?.UnbindFromEvent<RewardEvent>(VerifyFame);
        // The fields are set to null and the templates emptied afterwards, because LoadConfigData
        // and SetupAndLoadData take a present loader as usable and would not load again.
        foreach (var loader in (IAssetLoader?[])[rewardConfig, effectConfig, .. templates.Values])
            loader?.Dispose();
        (rewardConfig, effectConfig) = (null, null);
        templates.Clear();
    }

    private static Transform? GetUiTransform(string loadableId, string? instanceId = null)
    {
        if (!Managers.UIManager.TryGetAllInstancesOf(loadableId, out var screens))
            return null;

        // Prefers a screen that is active, but a hidden one still gives a position.
        var screen = screens.Find(open => open.IsActiveAndEnabled) ?? screens[0];
        // Without an instance id the screen itself is the result. With an id that no element has,
        // the result is null, and callers must expect that.
        return string.IsNullOrEmpty(instanceId)
            ? screen.Transform
            : screen.GetAllInChildren<UIBase>(includeInactive: true).Find(element => element.InstanceId == instanceId)?.Transform;
    }

    /// <summary>Whether a reward is given without a screen and so flies from the middle. Other rewards fly from the screen that gives them.</summary>
    private static bool HasNoScreen(string? source) => source
        is GivingGiftRewardSource or ReactionToContentRewardSource or InteractingWithPetRewardSource or PetPetReward or CommentReceived or CreationPublished
        or FirstArtbookCreatedAchievement or FirstLooksCreatedAchievement or FirstWAYDCreatedAchievement
        or FirstMovieCreatedAchievement or FirstTimeUpdatedProfilePopupAchievement
        or MiniGameWon or MiniGameWithFriend;

    private async Task PlaySeasonal(Vector3 start, IReadOnlyDictionary<string, int> amounts, bool moveToCurrencyBar)
    {
        // Nothing has been added to pending at this point, so without a running season the amounts
        // are dropped and do not wait for one.
        if (await SeasonalCurrencyHelper.GetActiveCurrencyName(CancellationToken.None) is not { } currency
            || await SeasonalCurrencyHelper.GetActiveCurrencyDefinition(CancellationToken.None) is not { } definition)
            return;

        season = (currency, definition.SpecialEffectAssetBundleKey);
        // Amounts under other names are ignored. If the running currency is not among them, this
        // adds 0.
        pending.Seasonal += amounts.GetValueOrDefault(currency);
        latest = (start, moveToCurrencyBar);
        LoadConfigData();
    }

    private void VerifyFame(RewardEvent e)
    {
        var reward = e.Payload.GetRewardPayload();
        // The id or a matching amount is enough. The purchase is tested before HasNoScreen, so its
        // fame starts at the shop's position even if the reward's id is in that list.
        if (reward.RewardId == SuccessfulPurchase || reward.Xp == expectedFame)
        {
            // Cleared so that a later reward with the same Xp is not taken for this purchase.
            expectedFame = null;
            PlayAnimation(shopPosition ?? MiddleOfScreen, reward.Xp, 0, 0);
        }
        else if (HasNoScreen(reward.RewardId))
        {
            PlayAnimation(MiddleOfScreen, reward.Xp, (int)(reward.CurrencyRewards?.GetValueOrDefault(Currencies.Soft) ?? 0), 0);
        }
    }

    private void LoadConfigData()
    {
        // The field is set as soon as loading starts, so calls during loading do not start a
        // second load. Flights do not wait for this config, since only SetDataForShopping reads
        // it.
        if (rewardConfig is null)
        {
            rewardConfig = Managers.AssetManager.LoadAssetAsync<RewardConfig>(ConfigNames.RewardsConfig);
            rewardConfig.Completed += loaded =>
            {
                if (loaded.Result is null)
                    Report.Error($"Loading reward config ({ConfigNames.RewardsConfig}) failed!\nError: {loaded.ErrorMessage}");
            };
        }

        // If the config is still loading, SetupAndLoadData returns at once, and the Completed
        // handler below calls it again later.
        if (effectConfig is not null)
        {
            SetupAndLoadData();
            return;
        }

        effectConfig = Managers.AssetManager.LoadAssetAsync<SpecialEffectConfig>(ConfigNames.SpecialEffectConfig);
        effectConfig.Completed += loaded =>
        {
            if (loaded.Result is null)
                Report.Error($"Loading Config {ConfigNames.SpecialEffectConfig} failed! + {loaded.ErrorMessage}");
            SetupAndLoadData();
        };
    }

    private void SetupAndLoadData()
    {
        if (effectConfig?.Result is not { } config)
            return;

        // The canvas is a child of the top bar and disappears with it, so it is built anew when a
        // new bar is there. Without a bar, the amounts stay in pending until a later effect comes
        // through here.
        if (canvas is not { Exists: true })
        {
            if (GetUiTransform(config.MainUiTopLoadableId) is not { } topBar)
                return;
            canvas = new EffectCanvas(config, topBar);
        }

        IEnumerable<string> needed = [config.FameTemplateAssetBundleKey, config.GlintcoinTemplateAssetBundleKey, config.DiamondTemplateAssetBundleKey];
        if (season is { Template.Length: > 0 })
            needed = needed.Append(season.Value.Template);
        string[] missing = [.. needed.Except(templates.Keys)];
        // ToList puts all new loaders into templates before the first handler is attached.
        // Otherwise PlayIfLoaded could run while some were not yet listed and empty pending
        // without their pictures.
        foreach (var loader in missing.Select(key => templates[key] = Managers.AssetManager.LoadAssetAsync<SceneObject>(key)).ToList())
            loader.Completed += OnTemplateLoaded;
        // Needed when no template is missing, since then no handler will call it.
        PlayIfLoaded();
    }

    /// <summary>Forgets a template that could not be loaded, so that the next effect tries again.</summary>
    private void OnTemplateLoaded(IAssetLoader<SceneObject> loaded)
    {
        if (loaded.Result is null)
        {
            Report.Error("SpecialEffectMovement failed to load a template", $"Asset: {loaded.Key} - {loaded.ErrorMessage}");
            // Launch then gets null for this key and EffectCanvas skips that currency, while the
            // others still fly.
            templates.Remove(loaded.Key!);
            loaded.Dispose();
        }

        PlayIfLoaded();
    }

    private void PlayIfLoaded()
    {
        // Waits for all templates, even those of currencies with an amount of 0, because pending
        // is emptied in one go.
        if (pending == default || canvas is not { Exists: true } || effectConfig?.Result is not { } config || !templates.Values.All(loader => loader.IsDone))
            return;

        var (amounts, resourceBar) = (pending, config.CoinsAndDiomandsResourceBarLoadableId);
        pending = default;
        Launch(amounts.Fame, config.FameCap, config.FameTemplateAssetBundleKey, config.MainUiTopLoadableId, config.FameInstanceId, "rewards_fame_claimed");
        Launch(amounts.GlintCoins, config.GlintcointCap, config.GlintcoinTemplateAssetBundleKey, resourceBar, config.GlintcoinInstanceId, "rewards_sc_claimed");
        Launch(amounts.Diamonds, config.DiamondCap, config.DiamondTemplateAssetBundleKey, resourceBar, config.DiamondInstanceId, "rewards_diamond_claimed");
        if (season is not var (currency, template))
            return;

        // A season without a bar of its own uses the place of the diamond counter.
        if (ServiceLocator.Find<ISpecialCurrencyBarController>()?.TryGetBarLocation(currency, out var bar) != true)
            bar = GetUiTransform(resourceBar, config.DiamondInstanceId);
        // The amount is its own cap, so only SplitCounters limits the number of objects. With the
        // steps 1 and 5, an amount of 7 flies as 3 objects (5 + 1 + 1 in some order) or as 7
        // single ones.
        Launch(amounts.Seasonal, amounts.Seasonal, template, bar, "rewards_diamond_claimed");
    }

    private void Launch(long amount, int cap, string templateKey, string barId, string counterId, string sound) =>
        Launch(amount, cap, templateKey, GetUiTransform(barId, counterId), sound);

    /// <summary>
    /// Expects a canvas, which PlayIfLoaded has checked. A null counter, whether unwanted or not
    /// found, makes the objects vanish after the burst.
    /// </summary>
    private void Launch(long amount, int cap, string templateKey, Transform? counter, string sound) =>
        canvas!.Launch(latest.Start, amount, cap, templates.GetValueOrDefault(templateKey)?.Result, latest.MovesToCurrencyBar ? counter : null, sound);
}
