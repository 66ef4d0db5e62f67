namespace Vyx2.MiniGames;

/// <summary>What one game needs to be joined and to be shown to friends.</summary>
public abstract class MiniGameFactory
{
    public abstract MiniGameType Type { get; }

    public abstract string SceneName { get; }

    /// <summary>The picture on invitations.</summary>
    public abstract string Snapshot { get; }

    public abstract string NameKey { get; }

    public abstract MiniGameService CreateService();

    public static MiniGameFactory For(MiniGameType type) => type switch
    {
        MiniGameType.Quiz => new QuizFactory(),
        MiniGameType.DressUp => new DressUpFactory(),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, $"{type} mini game not implemented"),
    };
}
