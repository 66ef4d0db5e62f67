/*
 * Waits for a pickup that contains one particular currency, then shows a popup about it and
 * completes the matching quest. Initialize has to follow the creation of the component, because it
 * supplies the ids and starts Listen, which fetches the quest and binds to pickups only if that
 * quest is active. A matching pickup leads through OnPickedUp to ExplainOnce, which loads the
 * popup's data, has the notices show it and then changes the quest's state.
 */
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Explains a seasonal currency when the player finds it for the first time.</summary>
public sealed class PickupCurrencyFirstTimeController : ZephraBehaviour
{
    private readonly IEventBus eventBus = ServiceLocator.GetInstance<IEventBus>();
    private readonly IQuestController questController = ServiceLocator.GetInstance<IQuestController>();
    private FirstPickupData data = new();
    private IQuest? quest;

    public void Initialize(FirstPickupData pickupData)
    {
        data = pickupData;
        Listen().Detach(data.CurrencyPickupQuestId + " quest not found!");
    }

    protected override void OnDestroyed()
    {
        eventBus.UnbindFromEvent<PickupPickedUpEvent>(OnPickedUp);
        base.OnDestroyed();
    }

    private async Task Listen()
    {
        quest = await questController.GetQuest(data.CurrencyPickupQuestId, Lifetime);
        if (quest is { State: Seasons.QuestState.Active })
            eventBus.BindToEvent<PickupPickedUpEvent>(OnPickedUp);
    }

    private void OnPickedUp(PickupPickedUpEvent e)
    {
        if (e.Reward.CurrencyRewards.Exists(reward => reward.Type == data.Currency))
            ExplainOnce().Detach("Failed to complete quest " + data.CurrencyPickupQuestId);
    }

    /// <summary>
    /// Shows the explanation and completes its quest. If that fails, the next find tries again, also after a restart of the game. The player may be in
    /// another room by then, where this object is gone and a second find may already wait to be explained.
    /// </summary>
    private async Task ExplainOnce()
    {
        // Unbound before the first wait, so that another find in the meantime does not start a
        // second explanation from this component.
        eventBus.UnbindFromEvent<PickupPickedUpEvent>(OnPickedUp);
        // Completing the quest uses the session's token instead of Lifetime, because it must still
        // work when a change of room has removed this object.
        var session = DataModels.Get<UserSession>().CancellationToken;
        // Filled by Fetch and read by Explain, which therefore relies on Fetch having run.
        SeasonPopupInfo info = null!;
        try
        {
            if (await ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Find, Fetch, token => Explain(info, token)))
                await questController.ChangeQuestState(quest!, Seasons.QuestState.Complete, session);
        }
        finally
        {
            // Reached after success, refusal and failure alike. Only a living component whose
            // quest is still active listens again.
            if (this.IsAlive() && quest is { State: Seasons.QuestState.Active })
                eventBus.BindToEvent<PickupPickedUpEvent>(OnPickedUp);
        }

        async Task<bool> Fetch(CancellationToken token)
        {
            info = await LoadInfo();
            // Checked after the load, so a quest completed or a season ended while loading is
            // noticed.
            return quest is { State: Seasons.QuestState.Active } && !RunningSeason.IsOver;
        }
    }

    private async Task<SeasonPopupInfo> LoadInfo()
    {
        using var loader = Managers.AssetManager.LoadAssetAsync<SeasonInfoPopupConfig>(SeasonInfoPopupConfig.Address);
        var config = await loader ?? throw new KeyNotFoundException(loader.ErrorMessage);
        return config.PopupInfos.Find(info => info.ConfigUniqueId == data.SeasonInfoPopupConfigUniqueId)
            ?? throw new KeyNotFoundException($"Seasonal info popup config ({SeasonInfoPopupConfig.Address}) does not contain popup with id {data.SeasonInfoPopupConfigUniqueId}");
    }

    private static async Task Explain(SeasonPopupInfo info, CancellationToken token)
    {
        var popup = await Managers.ViewManager.OpenExclusiveTemplateAsync<IEventInfoPopup>(info.EventInfoPopupSettings.TemplateCatalogKey, nameof(UIConfig.FixedLayers.Back), token);
        popup?.SetModel(info);
        // Keeps the task running until the popup closes, not merely until it has opened.
        await (popup as Component).UntilClosed(token);
    }
}
