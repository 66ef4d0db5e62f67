using Engine.Input;
using Engine.Text;
using Vyx2.Account;
using Zephra.Rewards;
using Zephra.Shops;

namespace Vyx2.Quests.Seasons;

/// <summary>What all pages of a conversation do with their texts.</summary>
public static class ConversationViewHelper
{
    private const string TransparencyTag = "<alpha=#00>";
    private const char TagStart = '<';
    private const char TagEnd = '>';

    private static bool IsPressed => App.Input.WasButtonPressed(0) || App.Input.Touches.Any(static touch => touch.Phase == TouchPhase.Began);

    /// <summary>What fills the place in a page's text; none for a text without one.</summary>
    /// <param name="localeArgument">What it is to be.</param>
    /// <param name="until">The day of the month until which the conversation is held.</param>
    public static object?[]? SetConversationText(ConversationLocaleArgument localeArgument, int until = 0) => localeArgument switch
    {
        ConversationLocaleArgument.username_key => [Current.Profile?.Name],
        ConversationLocaleArgument.level_key => [DataModels.Get<Experience>().ExperienceData?.Level ?? 0],
        ConversationLocaleArgument.xp_key => DataModels.Get<Experience>().ExperienceData is { } experience ? [experience.Xp] : null,
        ConversationLocaleArgument.soft_currency_key => [DataModels.Get<Wallet>().GetAmount("soft")],
        ConversationLocaleArgument.hard_currency_key => [DataModels.Get<Wallet>().GetAmount("hard")],
        ConversationLocaleArgument.until_key => [until - Today.Date.Day is > 1 and var days
            ? Managers.LocalizationManager.Translate("VYX2_SEASON_IN_DAYS{0}", [days])
            : Managers.LocalizationManager.Translate("VYX2_SEASON_TOMORROW")],
        _ => null,
    };

    /// <summary>Lets a text appear letter by letter, in its final place from the start, and all at once when the player presses. Cancelled before the first letter, it leaves the text hidden.</summary>
    public static async Task TypeWriterEffect(TextGraphic textComponent, string fullText, float delaySpeed, float startDelay, CancellationToken token)
    {
        var isHurried = false;
        if (startDelay > 0f)
        {
            textComponent.Enabled = false;
            await Until(App.Clock.Time + startDelay);
            textComponent.Enabled = true;
        }

        try
        {
            var begun = App.Clock.Time;
            foreach (var (number, letter) in FindLetters(fullText).Index())
            {
                // A slow machine has several letters to show in one frame.
                var end = begun + (number + 1) * delaySpeed;
                if (isHurried || App.Clock.Time >= end)
                    continue;

                textComponent.Text = fullText.Insert(letter, TransparencyTag);
                await Until(end);
            }
        }
        finally
        {
            textComponent.OrNull()?.Text = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(fullText);
        }

        Task Until(double time) => App.Loop.Until(() => App.Clock.Time >= time || (isHurried |= IsPressed), token);
    }

    /// <summary>Where they stand in a text, without its tags.</summary>
    private static IEnumerable<int> FindLetters(string text)
    {
        for (var position = 0; position < text.Length; position++)
        {
            while (position < text.Length && text[position] == TagStart && text.IndexOf(TagEnd, position) is > 0 and var close)
                position = close + 1;
            yield return position;
        }
    }
}
