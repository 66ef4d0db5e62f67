namespace Zephra.Creations;

/// <summary>The framework has no viewer; a game puts its own in this place.</summary>
public sealed class UgcViewerOpenEventHandler : IEventHandler<UgcViewerOpenEvent>
{
    public void Execute(UgcViewerOpenEvent e)
    {
    }
}
