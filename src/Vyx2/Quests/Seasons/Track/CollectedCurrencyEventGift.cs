using Engine.Text;
using Engine.UI;
using Vyx2.Rewards;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Quests.Seasons;

/// <summary>A reward on the season's reward track. When the player has collected enough currency, he can claim it with a click.</summary>
public sealed class CollectedCurrencyEventGift : Component
{
    [Authored]
    private Button ClaimButton { get; set; } = null!;

    [Authored]
    private SceneObject Claimed { get; set; } = null!;

    [Authored]
    private SceneObject Claimable { get; set; } = null!;

    [Authored]
    private SceneObject Locked { get; set; } = null!;

    [Authored]
    private TextGraphic QuestTargetText { get; set; } = null!;

    /// <summary>The amount of fame or coins, for rewards without items. There is a second text for claimed rewards.</summary>
    [Authored]
    private TextGraphic? FameGiftText { get; set; }

    [Authored]
    private TextGraphic? ClaimedFameGiftText { get; set; }

    /// <summary>Replaces the star of fame if the reward is in coins.</summary>
    [Authored]
    private SceneObject? CoinSign { get; set; }

    /// <summary>A picture of the item that the player will get.</summary>
    [Authored]
    private SnapshotController? Thing { get; set; }

    public void Initialize(IQuest? quest)
    {
        Show(Locked);
        if (quest is null)
            return;

        QuestTargetText.Text = FormattingUtility.GetFormattedNumber(quest.Target);
        var coins = quest.XpReward.Length == 0 ? quest.CurrencyRewards.FirstOrDefault() : null;
        CoinSign?.SetActive(coins is not null);
        FameGiftText?.Text = ClaimedFameGiftText!.Text = coins is null ? quest.XpReward : FormattingUtility.GetFormattedNumber(coins.Amount);
        if (quest.ItemRewards.Length > 0)
            ShowThing(quest.ItemRewards).Detach("A goal of the season does not show what it brings");
        if (quest.Phase == QuestPhase.FullyProgressed)
        {
            Show(Claimable);
            ClaimButton.Clicked.Add(() => Claim(quest).Detach("Failed to complete quest: " + quest.DefinitionId));
        }
        else if (quest.Phase == QuestPhase.Awarded)
        {
            Show(Claimed);
        }
    }

    public void SetX(float x)
    {
        var place = (RectTransform)Transform;
        place.AnchoredPosition = place.AnchoredPosition with { X = x };
    }

    protected override void OnRemoved() => ClaimButton.OrNull()?.Clicked.RemoveAll();

    private void Show(SceneObject state)
    {
        foreach (var each in (SceneObject[])[Locked, Claimable, Claimed])
            each.SetActive(each == state);
    }

    private async Task ShowThing(string[] items)
    {
        if (await Services.Require<IManagedItemDescriptionService>().GetItemRelationsFromLookUpAsync(items, Lifetime) is [var first, ..])
            Thing.OrNull()?.LoadSnapshot(first);
    }

    /// <summary>Claims the reward and shows its items, even if the player has closed the track in the meantime.</summary>
    private async Task Claim(IQuest claimed)
    {
        Show(Claimed);
        try
        {
            await ServiceLocator.GetInstance<IQuestController>().ChangeQuestState(claimed, QuestState.Complete, DataModels.Get<UserSession>().CancellationToken);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            if (this.IsAlive())
                Show(Claimable);
            if (e is not ServiceException)
                throw;
            return;
        }

        if (claimed.ItemRewards.Length > 0)
            new QuestItemCollectsHandler(claimed.DefinitionId + CollectTypeConstants.QuestPostFixKey).GetCollects(forceUpdate: true);
    }
}
