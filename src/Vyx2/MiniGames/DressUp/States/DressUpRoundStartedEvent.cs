/*
 * Announces a new round; DressUpStateRoundStart publishes it on entry.
 */
namespace Vyx2.MiniGames;

public sealed class DressUpRoundStartedEvent : EventBase;
