/*
 * Binds the title, the text and the side marks that all page types share. ShowText puts the
 * translated text in place and then lets ConversationViewHelper type it out; the source in typing
 * cancels that run when the text changes or the page is disabled.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Base class for the pages of a conversation. Shows the name of the speaker and his text.</summary>
public abstract class ConversationPageView : ViewModelView<ConversationViewModel>
{
    private CancellationTokenSource? typing;

    [Authored]
    private TemplateLocalize Title { get; set; } = null!;

    [Authored]
    private TemplateLocalize Text { get; set; } = null!;

    [Authored]
    private SceneObject? LeftSnipContainer { get; set; }

    [Authored]
    private SceneObject? RightSnipContainer { get; set; }

    /// <summary>Seconds between two letters while the text appears.</summary>
    [Authored]
    private float TypeWriterDelay { get; set; } = 0.02f;

    [Authored]
    private float TypeWriterStartDelay { get; set; } = 0.5f;

    /// <summary>
    /// All pages share one view model, and its Dispose can move the quest on, so no single page may
    /// own it.
    /// </summary>
    protected override bool OwnsViewModel => false;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.TitleKey)).To(ShowTitle);
        Bind(nameof(model.TextKey)).To(ShowText);
        // The view model sets TextKey before LocaleArgument. If both change, ShowText runs twice,
        // and the second run replaces the first with the right argument.
        Bind(nameof(model.LocaleArgument)).To(ShowText);
        Bind(nameof(model.ViewLayout)).To(() =>
        {
            LeftSnipContainer?.SetActive(model.ViewLayout == ConversationViewLayout.LeftAvatar);
            RightSnipContainer?.SetActive(model.ViewLayout == ConversationViewLayout.RightAvatar);
        });
    }

    protected override void OnDisabled() => StopTyping();

    private void ShowTitle()
    {
        Title.SceneObject.SetActive(!string.IsNullOrEmpty(ViewModel!.TitleKey));
        Title.Key = ViewModel.TitleKey;
        // Reads the translated title back, so the key must be set before.
        Title.Text!.Text = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(Title.Text.Text);
    }

    private void ShowText()
    {
        StopTyping();
        Text.SceneObject.SetActive(!string.IsNullOrEmpty(ViewModel!.TextKey));
        Text.SetKeyAndFormat(ViewModel.TextKey, ConversationViewHelper.SetConversationText(ViewModel.LocaleArgument, ViewModel.Until));
        // A hidden page gets its full text without the typing effect.
        if (!SceneObject.ActiveInHierarchy)
            return;

        typing = new CancellationTokenSource();
        ConversationViewHelper.TypeWriterEffect(Text.Text!, Text.Text!.Text, TypeWriterDelay, TypeWriterStartDelay, typing.Token)
            .Detach("A character has not finished his sentence");
    }

    private void StopTyping()
    {
        if (typing is null)
            return;

        typing.Cancel();
        typing = null;
        // Typing turns the text off during its start delay, and a cancellation at that moment
        // would leave it off.
        Text.OrNull()?.Text.OrNull()?.Enabled = true;
    }
}
