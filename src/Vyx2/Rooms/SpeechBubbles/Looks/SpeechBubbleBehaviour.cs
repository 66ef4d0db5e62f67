using System.Numerics;
using Engine.Text;

namespace Vyx2.Rooms;

/// <summary>A balloon that is as large as its words need. The template's text has the width at which they wrap.</summary>
public sealed class SpeechBubbleBehaviour : BubbleBehaviourBase
{
    [Authored]
    public TextGraphic Textfield { get; private set; } = null!;

    /// <param name="text">Its smiley codes become emojis.</param>
    /// <param name="isPlayers">Tags that a player has typed are shown, not obeyed.</param>
    public void SetText(string text, bool isPlayers = false)
    {
        var shown = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(text);
        Textfield.Text = isPlayers ? RichText.Escape(shown) : shown;

        var area = Textfield.RectTransform;
        var height = Textfield.GetPreferredSize(area.Width, float.MaxValue).Y;
        area.LocalPosition = new Vector3(0f, height + BottomMargin, 0f);
        area.SetSize(1, height);
        Textfield.ForceRebuild();

        // The text keeps its width: narrowed to its letters it could wrap anew.
        Graphics.RectTransform.SizeDelta = new Vector2(Textfield.RenderedBounds.Width + (2f * HorizontalMargin), height + BottomMargin + TopMargin);
    }
}
