using Engine.Text;

namespace Zephra.Core;

/// <summary>Replaces the emoji codes in the text of a template.</summary>
public sealed class EmojiTranslatorComponent : Component
{
    public TextGraphic? Text { get; set; }

    protected override void OnStarted()
    {
        if (Text.IsAlive())
            Text.Text = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(Text.Text);
    }
}
