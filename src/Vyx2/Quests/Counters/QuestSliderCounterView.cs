/*
 * Draws the progress of a quest from its view model. Changes of the picture or of either number
 * run the update methods, and the gift button runs the view model's command. Reaching the target
 * swaps the grey gift for the pink one and shows the button. The folded state is kept in the app
 * settings as the counter text at which the player folded the card.
 */
using Engine.Animation;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>
/// A card at the edge of the screen with the player's progress in a quest. It can be folded, and offers the reward when the quest is done.
/// </summary>
public sealed class QuestSliderCounterView : ViewModelView<QuestSliderCounterViewModel>
{
    private const string ClickFlow = "ClickFlow";
    private const string DoShow = "DoShow";

    private bool isFolded;

    [Authored]
    private ZephraImage Icon { get; set; } = null!;

    [Authored]
    private TemplateLocalize Text { get; set; } = null!;

    [Authored]
    private TextGraphic Counter { get; set; } = null!;

    [Authored]
    private Slider Slider { get; set; } = null!;

    [Authored]
    private Button SlideOutButton { get; set; } = null!;

    [Authored]
    private Button GiftButton { get; set; } = null!;

    [Authored]
    private SceneObject PinkGift { get; set; } = null!;

    [Authored]
    private SceneObject GreyGift { get; set; } = null!;

    [Authored]
    private Animator Animator { get; set; } = null!;

    /// <summary>
    /// The profile id is part of the key, so players who share a device do not share the folded
    /// state.
    /// </summary>
    private static string FoldedKey => "FoldedQuestCounter" + Current.Profile?.Id;

    protected override void OnCreated()
    {
        base.OnCreated();
        SlideOutButton.Clicked.Add(Fold);
        ShowGift(isReady: false);
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // Both numbers lead to UpdateCounter, which reads them together, so one step of progress
        // can run it more than once.
        Bind(nameof(model.IconPath)).To(UpdateIcon);
        Bind(nameof(model.CurrentValue)).To(UpdateCounter);
        Bind(nameof(model.MaxValue)).To(UpdateCounter);
        Bind(GiftButton).To(model.CompleteQuestCommand);
    }

    /// <summary>Folds or unfolds the card. It stays folded in other rooms and after a restart until the progress changes.</summary>
    private void Fold()
    {
        isFolded = !isFolded;
        Animator.SetTrigger(ClickFlow);
        // Stores the counter text instead of a flag. A card folded at "3/10" matches only while
        // the counter still reads "3/10"; at "4/10" it unfolds. The empty text matches no counter.
        App.Settings.Set(FoldedKey, isFolded ? Counter.Text : "");
    }

    private void UpdateIcon()
    {
        Icon.SceneObject.SetActive(!string.IsNullOrEmpty(ViewModel!.IconPath));
        if (Icon.SceneObject.ActiveSelf)
            Icon.Load(ViewModel.IconPath);
    }

    private void UpdateCounter()
    {
        var (current, most) = (ViewModel!.CurrentValue, ViewModel.MaxValue);
        Counter.Text = $"{current}/{most}";
        (Slider.Max, Slider.Value) = (most, current);
        Slider.Fill?.SceneObject.SetActive(current > 0);
        if (current == most)
            ShowGift(isReady: true);
        Animator.SetTrigger(DoShow);
        isFolded = App.Settings.GetText(FoldedKey) == Counter.Text;
        if (isFolded)
            Animator.SetTrigger(ClickFlow);

        Text.SceneObject.SetActive(!string.IsNullOrEmpty(ViewModel.TextKey));
        // The text names what is left, so 7 of 10 gives 3. At the target it becomes the claim
        // text.
        if (current < most)
            Text.SetKeyAndFormat(ViewModel.TextKey, most - current);
        else
            Text.SetKeyAndFormat("VYX2_CLAIM");
    }

    private void ShowGift(bool isReady)
    {
        GiftButton.SceneObject.SetActive(isReady);
        PinkGift.SetActive(isReady);
        GreyGift.SetActive(!isReady);
    }
}
