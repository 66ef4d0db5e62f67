using Engine.Text;
using Zephra.Net;

namespace Zephra.UI;

/// <summary>Marks in a message what the safety filter has found in it.</summary>
public static class FilteredWords
{
    private const string Closing = "</material></cspace></color>";

    /// <summary>Gives a text with tags, in which the message's own characters show as they were typed.</summary>
    public static string Mark(string message, FilteringInfo found, Font? font)
    {
        // Parts that do not fit belong to another version of the text.
        var fitting = new List<FilteredParts>();
        foreach (var part in found.FilteredParts.OfType<FilteredParts>().OrderBy(part => part.Start))
        {
            if (part.Start > (fitting.LastOrDefault()?.End ?? -1) && part.End >= part.Start && part.End < message.Length)
                fitting.Add(part);
        }

        var opening = $"<material=\"{StyleFonts.FilteredWordsMaterial(font)}\"><cspace=0.5><color=\"white\">";
        return StringFilterUtility.GetStringWithHighlightedFilteredParts(
            message, new FilteringInfo { FilteredParts = [.. fitting] }, opening, Closing, piece => RichText.Escape(piece));
    }
}
