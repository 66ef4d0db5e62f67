using System.Globalization;

namespace Engine.Tweens;

/// <summary>A text that appears letter by letter. Tags are never split, and neither are characters that consist of several code units.</summary>
internal sealed class TypedText
{
    private readonly string text;
    private readonly List<int> ends = [0];
    private int shown;
    private string part = "";

    public TypedText(string text, bool isRich)
    {
        this.text = text;
        var at = 0;
        while (at < text.Length)
        {
            var tagEnd = isRich && text[at] == '<' ? text.IndexOf('>', at) : -1;
            if (tagEnd > 0)
            {
                at = tagEnd + 1;
                continue;
            }

            at += StringInfo.GetNextTextElementLength(text, at);
            ends.Add(at);
        }
    }

    public string At(float progress)
    {
        var count = (int)(Maths.Clamp01(progress) * (ends.Count - 1) + 0.0001f);
        if (count == ends.Count - 1)
            return text;
        if (count != shown)
        {
            shown = count;
            part = text[..ends[count]];
        }

        return part;
    }
}
