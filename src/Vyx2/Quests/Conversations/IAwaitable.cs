namespace Vyx2.Quests;

/// <summary>Implemented by contents of conversations that need time to load. The conversation waits for them.</summary>
public interface IAwaitable
{
    Task WaitTillReady(CancellationToken cancellationToken);
}
