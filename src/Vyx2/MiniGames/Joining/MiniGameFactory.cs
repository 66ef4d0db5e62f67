using System.Numerics;
using Vyx2.Quests;

namespace Vyx2.MiniGames;

/// <summary>Describes a mini-game to the code outside its stage. Each game has a subclass in its own folder, which is found automatically.</summary>
public abstract class MiniGameFactory
{
    /// <summary>The distance between the lower edge of the window and the middle of the activity bar when the bar is just above the chat.</summary>
    public const float ActivityBarAboveChat = 180f;

    /// <summary>All mini-games, in the order of the menu.</summary>
    public static IReadOnlyList<MiniGameFactory> All { get; } =
    [
        .. typeof(MiniGameFactory).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(MiniGameFactory)))
            .Select(type => (MiniGameFactory)Activator.CreateInstance(type)!).OrderBy(game => game.Type),
    ];

    public abstract MiniGameType Type { get; }

    /// <summary>The name of the stage's scene. It must begin with "MG_", because scene transitions recognise stages by that.</summary>
    public abstract string SceneName { get; }

    /// <summary>The asset key of the picture that is shown in the menu and on invitations.</summary>
    public abstract string Snapshot { get; }

    public abstract string NameKey { get; }

    /// <summary>The id of the game's card in the menu. Quests use it to point at the card.</summary>
    public string CardId => $"{Type.ToString().ToLowerInvariant()}-card";

    /// <summary>The distance between the lower edge of a high window and the middle of the activity bar.</summary>
    public virtual float ActivityBarHeight => ActivityBarAboveChat;

    /// <summary>Whether the activity bar is hidden together with the chat.</summary>
    public virtual bool HidesActivityBarWithChat => false;

    /// <summary>The step of the intro quest that is completed when the player chooses this game in the menu.</summary>
    public virtual IntroQuestId? ChosenStep => null;

    public abstract MiniGameService CreateService();

    /// <summary>Returns the position and size of the activity bar in a wide window; null places it in the gap of the top bar.</summary>
    public virtual (Vector2 Position, Vector2 Size)? ActivityBarIn(Vector2 window) => null;

    public static MiniGameFactory For(MiniGameType type) =>
        All.FirstOrDefault(game => game.Type == type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, $"{type} mini game not implemented");
}
