namespace Zephra.Creations;

/// <summary>Does nothing, since the framework has no viewer. A game replaces this handler by its own.</summary>
public sealed class UgcViewerOpenEventHandler : IEventHandler<UgcViewerOpenEvent>
{
    public void Execute(UgcViewerOpenEvent e)
    {
    }
}
