using System.Text;
using Engine.Text;
using Zephra.Social;

namespace Zephra.UI;

/// <summary>Marks in a message what the safety filter has found in it.</summary>
public static class FilteredWords
{
    private const string Closing = "</material></cspace></color>";

    /// <summary>Gives a text with tags, in which the message's own characters show as they were typed.</summary>
    public static string Mark(string message, FilteringInfo found, Font? font)
    {
        var opening = $"<material=\"{StyleFonts.FilteredWordsMaterial(font)}\"><cspace=0.5><color=\"white\">";
        var marked = new StringBuilder();
        var at = 0;
        foreach (var part in found.FilteredParts.OfType<FilteredParts>().OrderBy(part => part.Start))
        {
            // What the filter says belongs to another version of the text.
            if (part.Start < at || part.End < part.Start || part.End >= message.Length)
                continue;

            marked.Append(RichText.Escape(message[at..part.Start]));
            at = part.End + 1;
            marked.Append(opening).Append(RichText.Escape(message[part.Start..at])).Append(Closing);
        }

        return marked.Append(RichText.Escape(message[at..])).ToString();
    }
}
