using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>What a form for publishing shows when it opens.</summary>
/// <param name="HeadlineKey">The key of the headline.</param>
/// <param name="HintKey">The key of the hint in the empty title field.</param>
/// <param name="Title">The creation's current title.</param>
public sealed record PublishForm(string HeadlineKey, string HintKey, string? Title)
{
    /// <summary>The creation's current privacy.</summary>
    public string? Privacy { get; init; }

    /// <summary>Whether everybody sees the creation already. Then it stays so unless the player turns the switch, whatever he may do at the moment.</summary>
    public bool IsShown { get; init; }

    /// <summary>What it takes to show the creation to everybody. Who lacks it begins with a private one, and reads why.</summary>
    public Wish? Showing { get; init; }

    /// <summary>How many more creations he may show today, already translated.</summary>
    public string? Limits { get; init; }

    /// <summary>Explains why others can't see the creation, when the player tries to show it to them. Null if they can.</summary>
    public Action? Refuse { get; init; }

    /// <summary>The line that says so before he tries; null if there is none.</summary>
    public (string Key, object?[]? Arguments)? Refusal { get; init; }
}
