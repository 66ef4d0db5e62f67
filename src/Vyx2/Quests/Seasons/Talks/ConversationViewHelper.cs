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

    /// <summary>What fills the place in a page's text; none for a text without one.</summary>
    public static object?[]? SetConversationText(ConversationLocaleArgument localeArgument) => localeArgument switch
    {
        ConversationLocaleArgument.username_key => [Current.Profile?.Name],
        ConversationLocaleArgument.level_key => [DataModels.Get<Experience>().ExperienceData?.Level ?? 0],
        ConversationLocaleArgument.xp_key => DataModels.Get<Experience>().ExperienceData is { } experience ? [experience.Xp] : null,
        ConversationLocaleArgument.soft_currency_key => [DataModels.Get<Wallet>().GetAmount("soft")],
        ConversationLocaleArgument.hard_currency_key => [DataModels.Get<Wallet>().GetAmount("hard")],
        _ => null,
    };

    /// <summary>Lets a text appear letter by letter, in its final place from the start. Cancelled before the first letter, it leaves the text hidden.</summary>
    public static async Task TypeWriterEffect(TextGraphic textComponent, string fullText, float delaySpeed, float startDelay, CancellationToken token)
    {
        if (startDelay > 0f)
        {
            textComponent.Enabled = false;
            await App.Loop.Seconds(startDelay, token);
            textComponent.Enabled = true;
        }

        try
        {
            for (var position = 0; position < fullText.Length; position++)
            {
                while (position < fullText.Length && fullText[position] == TagStart && fullText.IndexOf(TagEnd, position) is > 0 and var close)
                    position = close + 1;
                textComponent.Text = fullText.Insert(position, TransparencyTag);
                await App.Loop.Seconds(delaySpeed, token);
            }
        }
        finally
        {
            textComponent.OrNull()?.Text = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(fullText);
        }
    }
}
