using System.Numerics;
using Engine.Text;

namespace Vyx2.Rooms;

/// <summary>A speech bubble that is as large as its text. The width of the template's text field is the width at which lines break.</summary>
public sealed class SpeechBubbleBehaviour : BubbleBehaviourBase
{
    [Authored]
    public TextGraphic Textfield { get; private set; } = null!;

    /// <param name="text">The text. Smiley codes in it are replaced by emojis.</param>
    /// <param name="isPlayers">Whether a player has written the text. Formatting tags in it are then shown as text.</param>
    public void SetText(string text, bool isPlayers = false)
    {
        var shown = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(text);
        Textfield.Text = isPlayers ? RichText.Escape(shown) : shown;

        var area = Textfield.RectTransform;
        var height = Textfield.GetPreferredSize(area.Width, float.MaxValue).Y;
        area.LocalPosition = new Vector3(0f, height + BottomMargin, 0f);
        area.SetSize(1, height);
        Textfield.ForceRebuild();

        // The text field keeps its width. If it were narrowed to its letters, lines could break differently.
        Graphics.RectTransform.SizeDelta = new Vector2(Textfield.RenderedBounds.Width + (2f * HorizontalMargin), height + BottomMargin + TopMargin);
    }
}
