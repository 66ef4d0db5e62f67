/*
 * Turns a game type into its service: a value outside the enum throws, any other goes to the
 * factory that MiniGameFactory.For returns.
 */
namespace Vyx2.MiniGames;

public static class MiniGameServiceFactory
{
    public static MiniGameService Create(MiniGameType gameType) => Enum.IsDefined(gameType)
        ? MiniGameFactory.For(gameType).CreateService()
        : throw new NotSupportedException($"Mini game type {gameType} is not supported");
}
