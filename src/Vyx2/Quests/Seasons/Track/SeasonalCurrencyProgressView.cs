/*
 * Draws the reward track on one scale, so that gifts, bar and filled part line up. Setting the
 * view model starts the countdown and binds the buttons; when QuestData changes, Draw rebuilds the
 * gifts and scrolls the bar. The countdown runs apart from this and swaps its container for the
 * event-over one when the season ends.
 */
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>The season's reward track. It opens at the player's present position.</summary>
public sealed class SeasonalCurrencyProgressView : ViewModelView<SeasonalCurrencyProgressViewModel>
{
    private readonly List<CollectedCurrencyEventGift> gifts = [];

    /// <summary>Distance from the start to the first reward. All lengths are in canvas units.</summary>
    [Authored]
    private float GiftSpacingModifier { get; set; } = 66f;

    [Authored]
    private int ContainerPadding { get; set; } = 2;

    [Authored]
    private int ExtraEndSpace { get; set; } = 200;

    [Authored]
    private int ExtraBeginningSpace { get; set; }

    /// <summary>Template for rewards that contain items.</summary>
    [Authored]
    private SceneObject GiftTemplate { get; set; } = null!;

    /// <summary>Template for rewards in fame or coins.</summary>
    [Authored]
    private SceneObject FameTemplate { get; set; } = null!;

    [Authored]
    private Transform GiftsContainer { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Button HighScoreButton { get; set; } = null!;

    [Authored]
    private TemplateLocalize TotalCurrencyText { get; set; } = null!;

    /// <summary>The whole track, which is scrolled behind <see cref="ViewPort"/>.</summary>
    [Authored]
    private RectTransform ProgressBar { get; set; } = null!;

    [Authored]
    private RectTransform ProgressBarContainer { get; set; } = null!;

    /// <summary>The filled part of the track.</summary>
    [Authored]
    private RectTransform Progress { get; set; } = null!;

    [Authored]
    private RectTransform ViewPort { get; set; } = null!;

    [Authored]
    private ServerTimeCountDown Countdown { get; set; } = null!;

    [Authored]
    private SceneObject CountdownContainer { get; set; } = null!;

    [Authored]
    private SceneObject EventOverContainer { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        if (RunningSeason.End is { } end)
        {
            // Subscribed before Initialize, which raises the event during the call if the end has
            // already passed.
            Countdown.OnTimerEnd += ShowEventOver;
            Countdown.Initialize(end);
        }
        else
        {
            ShowEventOver();
        }

        var model = ViewModel!;
        Bind(CloseButton).To(model.CloseCommand);
        Bind(HighScoreButton).To(model.OpenSeasonalHighScoreCommand);
        Bind(nameof(model.QuestData)).To(() => Draw(model.QuestData));
    }

    protected override void Release()
    {
        // Runs also when there was no season and nothing was subscribed; removing an absent
        // handler does nothing.
        Countdown.OrNull()?.OnTimerEnd -= ShowEventOver;
        base.Release();
    }

    private void ShowEventOver()
    {
        EventOverContainer.SetActive(true);
        CountdownContainer.SetActive(false);
    }

    private void Draw(SeasonalCurrencyQuestData? data)
    {
        // QuestData stays null until the config and the quests have loaded.
        if (data is null)
            return;

        gifts.ForEach(gift => gift.SceneObject.Destroy());
        gifts.Clear();
        // Canvas units per unit of currency. With a spacing of 66 and a lowest target of 50 this
        // is 1.32, so a reward at 100 sits 132 after the beginning space.
        var unit = GiftSpacingModifier / data.LowestQuestTarget;
        foreach (var quest in data.Quests)
        {
            var gift = (quest.ItemRewards.Length > 0 ? GiftTemplate : FameTemplate).Instantiate(GiftsContainer).Get<CollectedCurrencyEventGift>()!;
            gift.Initialize(quest);
            gift.SetX(ExtraBeginningSpace + unit * quest.Target);
            gifts.Add(gift);
        }

        var length = ExtraBeginningSpace + unit * data.HighestQuestTarget + ExtraEndSpace;
        var collected = ExtraBeginningSpace + unit * data.TotalCurrencyCollected;
        // Scrolls the bar left so that the collected amount stays at a fixed place near the left
        // edge, but not before it gets there. With the default lengths, a scale of 1.32 and 200
        // collected, the offset is 66 - 264 = -198. The lower limit stops the scrolling where the
        // bar's right end meets that of the viewport.
        var offset = GiftSpacingModifier + 2 * ExtraBeginningSpace - collected;
        Place(ProgressBar, offset > 0f ? 0f : Math.Max(offset, ViewPort.Width - length - 2 * ContainerPadding), length + 2 * ContainerPadding);
        Place(ProgressBarContainer, ContainerPadding, length);
        TotalCurrencyText.FormatArgs = [data.TotalCurrencyCollected];
        // A balance above the highest target fills the bar only to its length, and a balance of 0
        // gives 0 instead of a negative width.
        Progress.SetSize(0, Math.Max(Math.Min(collected, length) - ContainerPadding, 0f));
    }

    private static void Place(RectTransform part, float x, float width)
    {
        part.AnchoredPosition = part.AnchoredPosition with { X = x };
        part.SizeDelta = part.SizeDelta with { X = width };
    }
}
