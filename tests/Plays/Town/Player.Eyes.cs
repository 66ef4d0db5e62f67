using Engine;
using Engine.Testing;
using Engine.Text;
using Zephra.Account;
using Zephra.Core;

namespace Plays;

public sealed partial class Player
{
    /// <summary>All that he can read at this moment.</summary>
    public IReadOnlyList<string> Texts => Ask(() => Eye.Texts.Select(Eye.WordsOf)
        .Concat(App.Scenes.FindAll<TextRenderer>().Where(text => text.IsActiveAndEnabled).Select(text => text.Text)).ToArray());

    /// <summary>A text that holds these words, or something of that name that he could click.</summary>
    public Player Sees(string words) => Until(() => IsShown(words) ? null : $"does not see \"{words}\"");

    /// <summary>Waits until it has gone.</summary>
    public Player DoesNotSee(string words) => Until(() => IsShown(words) ? $"still sees \"{words}\"" : null);

    public Player SeesNothingCutOff() => Until(() => Ask(() => Eye.Flaws().ToArray()) is [_, ..] flaws ? $"sees that {string.Join("; ", flaws)}" : null);

    /// <summary>Checks, if he is still playing, that what he sees comes to be true, and that he has what the backend has granted him.</summary>
    internal void LooksRound()
    {
        if (game is not { End.IsCompleted: false })
            return;

        Until(() => Array.Find(Ask(() => ScreenTruths.FindLies().ToArray()), IsUnexpected) is { } lie ? $"sees that {lie}" : null);
        if (Ask(() => DataModels.Get<UserSession>().IsLoggedIn()))
            Until(() => Ledger.FindLie(town, this) is { } lie && IsUnexpected(lie) ? lie : null);
    }

    /// <summary>Keeps what he sees in artifacts/plays, and gives the file.</summary>
    public string Picture(string name)
    {
        var path = Path.Combine(Town.Pictures, name + ".png");
        Feed(() => Game.SavePicture(path));
        return path;
    }

    private bool IsShown(string words) =>
        Texts.Any(text => text.Contains(words, StringComparison.OrdinalIgnoreCase)) || Ask(() => Aim.At(words, 0).Place is not null);
}
