namespace Vyx2.Creations;

/// <summary>An element that editors ask before they delete it.</summary>
public interface IUGCDeletable
{
    bool CanDelete();
}
