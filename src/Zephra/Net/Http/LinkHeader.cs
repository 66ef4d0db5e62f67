/*
 * Splits the header at its commas and picks a relation and a target from each part by regular
 * expression. For example, </items?page=2>; rel="next" sets NextLink to "/items?page=2". Links
 * that the header does not name stay null.
 */
using System.Text.RegularExpressions;

namespace Zephra.Net;

/// <summary>The addresses of the first, previous, next and last page in an answer's "Link" header.</summary>
public sealed partial class LinkHeader
{
    public string? FirstLink { get; private set; }

    public string? PrevLink { get; private set; }

    public string? NextLink { get; private set; }

    public string? LastLink { get; private set; }

    /// <summary>
    /// Gives null for a missing or blank header, but an object without links if no part could be
    /// used.
    /// </summary>
    public static LinkHeader? LinksFromHeader(string? linkHeaderStr)
    {
        if (string.IsNullOrWhiteSpace(linkHeaderStr))
            return null;

        var links = new LinkHeader();
        foreach (var part in linkHeaderStr.Split(','))
        {
            // A part counts only if it has both a relation and a target; others are skipped.
            var (relation, target) = (Relation().Match(part), Target().Match(part));
            if (relation.Success && target.Success)
                links.Set(relation.Groups[1].Value.ToUpperInvariant(), target.Groups[1].Value);
        }

        return links;
    }

    /// <summary>
    /// Expects the relation in upper case. Unknown relations are ignored, and a repeated one
    /// overwrites the earlier target.
    /// </summary>
    private void Set(string relation, string target)
    {
        switch (relation)
        {
            case "FIRST":
                FirstLink = target;
                break;
            case "PREV":
                PrevLink = target;
                break;
            case "NEXT":
                NextLink = target;
                break;
            case "LAST":
                LastLink = target;
                break;
        }
    }

    [GeneratedRegex("rel=\"(.+?)\"", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Relation();

    [GeneratedRegex("<(.+?)>")]
    private static partial Regex Target();
}
