using System.Text;

namespace Engine.Text;

/// <summary>Makes texts written by players safe for use in texts with tags.</summary>
public static class RichText
{
    /// <summary>An invisible character without width. After a "less than" sign, it tells the reader of tags that no tag begins there.</summary>
    internal const char Guard = '\u2060';

    /// <summary>Escapes the texts among values that are inserted into a text; numbers and dates stay unchanged.</summary>
    public static object?[]? Escape(object?[]? items) => items is null ? null : [.. items.Select(item => item is string text ? Escape(text) : item)];

    /// <summary>Makes a text appear exactly as typed, even if tags take effect. Escaping a text twice has no further effect.</summary>
    public static string Escape(string? text)
    {
        if (string.IsNullOrEmpty(text) || !text.Contains('<'))
            return text ?? "";

        var escaped = new StringBuilder(text.Length + 8);
        for (var i = 0; i < text.Length; i++)
        {
            escaped.Append(text[i]);
            if (text[i] == '<' && (i + 1 == text.Length || text[i + 1] != Guard))
                escaped.Append(Guard);
        }

        return escaped.ToString();
    }
}
