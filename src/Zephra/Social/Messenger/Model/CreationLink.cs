using System.Text.RegularExpressions;

namespace Zephra.Social;

/// <summary>A message that consists only of a link to a creation.</summary>
public sealed partial record CreationLink(string Type, string Id)
{
    /// <summary>
    /// Gives null for any other text. The id comes from another player and is used in a request's address, so only a few characters are allowed.
    /// </summary>
    public static CreationLink? Parse(string? text) =>
        Form().Match(text ?? "") is { Success: true, Groups: var parts } ? new CreationLink(parts[1].Value, parts[2].Value) : null;

    [GeneratedRegex(@"^zephra:examples:([A-Za-z0-9_-]+):([A-Za-z0-9_-]+)\z")]
    private static partial Regex Form();
}
