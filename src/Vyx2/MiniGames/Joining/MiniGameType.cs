/*
 * Numbers the mini-games; a cast integer can still hold another value, so MiniGameServiceFactory
 * checks with Enum.IsDefined.
 */
namespace Vyx2.MiniGames;

public enum MiniGameType
{
    Quiz = 0,
    DressUp = 1,
}
