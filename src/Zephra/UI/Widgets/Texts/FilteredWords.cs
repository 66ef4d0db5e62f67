using Engine.Text;
using Zephra.Net;

namespace Zephra.UI;

/// <summary>Marks the words of a message that the safety filter has found.</summary>
public static class FilteredWords
{
    private const string Closing = "</material></cspace></color>";

    /// <summary>Returns the message with tags around the found words. Tags that the message itself contains are shown as typed.</summary>
    public static string Mark(string message, FilteringInfo found, Font? font)
    {
        // Parts that overlap or lie outside the text belong to another version of it.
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
