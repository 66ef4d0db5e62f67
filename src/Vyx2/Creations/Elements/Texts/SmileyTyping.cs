using Engine.UI;

namespace Vyx2.Creations;

internal static class SmileyTyping
{
    /// <summary>Turns a code such as ":)" into its emoji, without telling of another change.</summary>
    /// <param name="checkLastWord">Whether typing has ended; until then only a blank ends a code.</param>
    public static void TranslateSmiley(this InputField field, bool checkLastWord)
    {
        var translated = EmojiSymbolTranslator.Instance.CheckTextForSmile(field.Text, checkLastWord);
        if (translated != field.Text)
            field.SetSilently(translated);
    }
}
