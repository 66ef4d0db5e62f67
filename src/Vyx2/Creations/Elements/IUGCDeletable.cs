namespace Vyx2.Creations;

/// <summary>An element that can refuse to be deleted by an editor.</summary>
public interface IUGCDeletable
{
    bool CanDelete();
}
