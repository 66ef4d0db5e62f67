using System.Text.RegularExpressions;

namespace Zephra.Social;

/// <summary>A message that is nothing but the address of a creation.</summary>
public sealed partial record CreationLink(string Type, string Id)
{
    /// <summary>Null for any other text. The id is the sender's word and goes into a request of the receiver, hence the few characters.</summary>
    public static CreationLink? Parse(string? text) =>
        Form().Match(text ?? "") is { Success: true, Groups: var parts } ? new CreationLink(parts[1].Value, parts[2].Value) : null;

    [GeneratedRegex(@"^zephra:examples:([A-Za-z0-9_-]+):([A-Za-z0-9_-]+)\z")]
    private static partial Regex Form();
}
