using Engine.UI;

namespace Zephra.Core;

public static class SmileyTyping
{
    /// <summary>Replaces codes such as ":)" by emojis, without raising another change event. The player can still undo what he did before.</summary>
    /// <param name="checkLastWord">Whether the player has finished typing; until then a code is only replaced when a space follows it.</param>
    public static void TranslateSmiley(this InputField field, bool checkLastWord)
    {
        var translated = EmojiSymbolTranslator.Instance.CheckTextForSmile(field.Text, checkLastWord);
        if (translated != field.Text)
            field.Correct(translated);
    }
}
