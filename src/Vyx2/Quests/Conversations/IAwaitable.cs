namespace Vyx2.Quests;

/// <summary>A page that a conversation waits for before it goes on.</summary>
public interface IAwaitable
{
    Task WaitTillReady(CancellationToken cancellationToken);
}
