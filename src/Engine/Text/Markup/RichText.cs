using System.Text;

namespace Engine.Text;

/// <summary>Helps code that puts texts of players between tags.</summary>
public static class RichText
{
    /// <summary>Takes no room. Behind a "less than" sign it says that no tag begins there.</summary>
    internal const char Guard = '\u2060';

    /// <summary>The same for what is put into the places of a text; numbers and dates stay what they are.</summary>
    public static object?[]? Escape(object?[]? items) => items is null ? null : [.. items.Select(item => item is string text ? Escape(text) : item)];

    /// <summary>Makes a text show as it was typed where tags are read. Doing it twice changes nothing more.</summary>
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
