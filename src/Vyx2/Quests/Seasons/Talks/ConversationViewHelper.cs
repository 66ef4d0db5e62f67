using Engine.Input;
using Engine.Text;
using Vyx2.Account;
using Zephra.Rewards;
using Zephra.Shops;

namespace Vyx2.Quests.Seasons;

/// <summary>Functions for the texts of all conversation pages.</summary>
public static class ConversationViewHelper
{
    private const string TransparencyTag = "<alpha=#00>";
    private const char TagStart = '<';
    private const char TagEnd = '>';

    private static bool IsPressed => App.Input.WasButtonPressed(0) || App.Input.Touches.Any(static touch => touch.Phase == TouchPhase.Began);

    /// <summary>Gets the value that is inserted into a page's text. Null if the text needs none.</summary>
    /// <param name="localeArgument">The kind of value.</param>
    /// <param name="until">The day of the month until which the conversation is available.</param>
    public static object?[]? SetConversationText(ConversationLocaleArgument localeArgument, int until = 0) => localeArgument switch
    {
        ConversationLocaleArgument.username_key => [Current.Profile?.Name],
        ConversationLocaleArgument.level_key => [DataModels.Get<Experience>().ExperienceData?.Level ?? 0],
        ConversationLocaleArgument.xp_key => DataModels.Get<Experience>().ExperienceData is { } experience ? [experience.Xp] : null,
        ConversationLocaleArgument.soft_currency_key => [DataModels.Get<Wallet>().GetAmount("soft")],
        ConversationLocaleArgument.hard_currency_key => [DataModels.Get<Wallet>().GetAmount("hard")],
        ConversationLocaleArgument.until_key => [TimeFor(until - Today.Date.Day)],
        ConversationLocaleArgument.end_key => [RunningSeason.IsOver
            ? Managers.LocalizationManager.Translate("VYX2_SEASON_NOW")
            : TimeFor(DateTime.DaysInMonth(Today.Date.Year, Today.Date.Month) + 1 - Today.Date.Day)],
        _ => null,
    };

    /// <summary>
    /// Shows a text letter by letter, or completely as soon as the player clicks. Letters do not move while others appear. If this is cancelled
    /// before the first letter, the text stays hidden.
    /// </summary>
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
                // At a low frame rate, several letters appear in the same frame.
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

    private static string TimeFor(int days) => days > 1 ? Managers.LocalizationManager.Translate("VYX2_SEASON_IN_DAYS{0}", [days]) : DateFormat.WhenNextDayBegins();

    /// <summary>Finds the positions of all letters, without formatting tags.</summary>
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
