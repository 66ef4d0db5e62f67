using Engine.UI;
using Zephra.Assets;

namespace Vyx2.Quests.Seasons;

/// <summary>A page with a text and up to three answers.</summary>
public sealed class ConversationNormalView : ConversationPageView
{
    private const double LocaleChangeDelay = 0.6;

    [Authored]
    private Button NextButton { get; set; } = null!;

    [Authored]
    private Button AcceptButton { get; set; } = null!;

    [Authored]
    private TemplateLocalize AcceptLabel { get; set; } = null!;

    [Authored]
    private Button DeclineButton { get; set; } = null!;

    [Authored]
    private TemplateLocalize DeclineLabel { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        var model = ViewModel!;
        Bind(nameof(model.AcceptLocale)).To(() => Offer(AcceptButton, AcceptLabel, () => model.AcceptLocale));
        Bind(nameof(model.DeclineLocale)).To(() => Offer(DeclineButton, DeclineLabel, () => model.DeclineLocale));
        Bind(nameof(model.NextButton)).To(() => NextButton.SceneObject.SetActive(model.NextButton));
        Bind(nameof(model.AcceptedPage)).To(ShowWayOut);
        Bind(nameof(model.DeclinedPage)).To(ShowWayOut);
        Bind(AcceptButton).To(model.AcceptCommand);
        Bind(DeclineButton).To(model.DeclineCommand);
        Bind(NextButton).To(model.NextCommand);
    }

    /// <summary>Chooses the answer that the Escape key gives: the one that ends the conversation, or else the declining one.</summary>
    private void ShowWayOut()
    {
        AcceptButton.AnswersEscape = ViewModel is { AcceptEnds: true, DeclineEnds: false };
        DeclineButton.AnswersEscape = !AcceptButton.AnswersEscape;
    }

    private void Offer(Button button, TemplateLocalize label, Func<string?> key)
    {
        if (string.IsNullOrEmpty(key()))
        {
            button.SceneObject.SetActive(false);
            return;
        }

        label.Key = key();
        Show().Detach("An answer was not offered");

        async Task Show()
        {
            await App.Loop.Seconds(LocaleChangeDelay, Lifetime);

            // The next page may already be open, and it may not have this answer.
            button.SceneObject.SetActive(!string.IsNullOrEmpty(key()));
        }
    }
}
