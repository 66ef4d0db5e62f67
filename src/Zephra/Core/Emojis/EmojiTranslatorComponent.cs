using Engine.Text;

namespace Zephra.Core;

/// <summary>Translates the codes in the text that a template shows.</summary>
public sealed class EmojiTranslatorComponent : Component
{
    public TextGraphic? Text { get; set; }

    protected override void OnStarted()
    {
        if (Text.IsAlive())
            Text.Text = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(Text.Text);
    }
}
