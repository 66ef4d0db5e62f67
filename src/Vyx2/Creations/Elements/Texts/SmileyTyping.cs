using Engine.UI;

namespace Vyx2.Creations;

internal static class SmileyTyping
{
    /// <summary>Replaces codes such as ":)" by emojis, without raising another change event.</summary>
    /// <param name="checkLastWord">Whether the player has finished typing; until then a code is only replaced when a space follows it.</param>
    public static void TranslateSmiley(this InputField field, bool checkLastWord)
    {
        var translated = EmojiSymbolTranslator.Instance.CheckTextForSmile(field.Text, checkLastWord);
        if (translated != field.Text)
            field.SetSilently(translated);
    }
}
