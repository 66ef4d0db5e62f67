using System.Numerics;
using Vyx2.Quests;

namespace Vyx2.MiniGames;

/// <summary>Describes a game to everything outside of its stage. It lies in the folder of the game and is found by its <see cref="Type"/>.</summary>
public abstract class MiniGameFactory
{
    /// <summary>In the order of the menu.</summary>
    public static IReadOnlyList<MiniGameFactory> All { get; } =
    [
        .. typeof(MiniGameFactory).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(MiniGameFactory)))
            .Select(type => (MiniGameFactory)Activator.CreateInstance(type)!).OrderBy(game => game.Type),
    ];

    public abstract MiniGameType Type { get; }

    /// <summary>Begins with "MG_", as the transitions between scenes know the stages.</summary>
    public abstract string SceneName { get; }

    /// <summary>The picture in the menu and on invitations.</summary>
    public abstract string Snapshot { get; }

    public abstract string NameKey { get; }

    /// <summary>Quests point at its card in the menu by this.</summary>
    public string CardId => $"{Type.ToString().ToLowerInvariant()}-card";

    /// <summary>Where the activity bar stands on the stage in a narrow window.</summary>
    public abstract (Vector2 Position, Vector2 Size) ActivityBarRow { get; }

    /// <summary>Whether the activity bar leaves the stage with the chat.</summary>
    public virtual bool HidesActivityBarWithChat => false;

    /// <summary>The step of the first quest that ends when the player chooses the game in the menu.</summary>
    public virtual IntroQuestId? ChosenStep => null;

    public abstract MiniGameService CreateService();

    /// <summary>Where the activity bar stands in a wide window; null for the gap in the top bar.</summary>
    public virtual (Vector2 Position, Vector2 Size)? ActivityBarIn(float windowWidth) => null;

    public static MiniGameFactory For(MiniGameType type) =>
        All.FirstOrDefault(game => game.Type == type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, $"{type} mini game not implemented");
}
