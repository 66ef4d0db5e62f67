using System.Text;
using Zephra.Net;

namespace Zephra.UI;

public static class StringFilterUtility
{
    /// <summary>Puts markers around the filtered parts, which must be in ascending order and inside the text.</summary>
    /// <param name="escape">Applied to every piece of the text itself, but not to the markers.</param>
    public static string GetStringWithHighlightedFilteredParts(
        string stringToFilter, FilteringInfo? filteringInfo, string preFilter, string postFilter, Func<string, string>? escape = null)
    {
        escape ??= static piece => piece;
        var marked = new StringBuilder();
        var at = 0;
        foreach (var part in filteringInfo?.FilteredParts ?? [])
        {
            marked.Append(escape(stringToFilter[at..part.Start]));
            at = part.End + 1;
            marked.Append(preFilter).Append(escape(stringToFilter[part.Start..at])).Append(postFilter);
        }

        return marked.Append(escape(stringToFilter[at..])).ToString();
    }
}
