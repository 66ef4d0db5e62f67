using Engine;
using Engine.Testing;
using Engine.Text;
using Zephra.Account;
using Zephra.Core;

namespace Plays;

public sealed partial class Player
{
    /// <summary>All that he can read at this moment.</summary>
    public IReadOnlyList<string> Texts => Ask(() => TextsWith(static _ => true).ToArray());

    /// <summary>A text that holds these words, or something of that name that he could click.</summary>
    public Player Sees(string words) => Until(() => IsShown(words) ? null : $"does not see \"{words}\"");

    /// <summary>Waits until it has gone.</summary>
    public Player DoesNotSee(string words) => Until(() => IsShown(words) ? $"still sees \"{words}\"" : null);

    public Player SeesNothingCutOff() => Until(() => Ask(() => Eye.Flaws().ToArray()) is [_, ..] flaws ? $"sees that {string.Join("; ", flaws)}" : null);

    /// <summary>Checks, if he is still playing, that what he sees comes to be true, and that he believes what the backend knows.</summary>
    internal void LooksRound()
    {
        if (game is not { End.IsCompleted: false })
            return;

        Until(FindLie);
    }

    /// <returns>What of all that he sees or believes is not true, or none.</returns>
    internal string? FindLie() =>
        Array.Find(Ask(() => ScreenTruths.FindLastingLies().ToArray()), IsUnexpected) is { } sight ? $"sees that {sight}"
        : Ask(() => DataModels.Get<UserSession>().IsLoggedIn()) && Ledger.FindLie(town, this) is { } belief && IsUnexpected(belief) ? belief
        : null;

    /// <summary>Keeps what he sees in artifacts/plays, and gives the file.</summary>
    public string Picture(string name)
    {
        var path = Path.Combine(Town.Pictures, name + ".png");
        Feed(() => Game.SavePicture(path));
        return path;
    }

    private bool IsShown(string words) =>
        Ask(() => TextsWith(text => text.Contains(words, StringComparison.OrdinalIgnoreCase)).Any() || Aim.At(words, 0).Place is not null);

    private static IEnumerable<string> TextsWith(Func<string, bool> areMeant) => Eye.TextsWith(areMeant).Select(Eye.WordsOf)
        .Concat(App.Scenes.FindAll<TextRenderer>().Where(text => text.IsActiveAndEnabled && areMeant(text.Text)).Select(text => text.Text));
}
