namespace Zephra.UI;

/// <summary>A model that raises an event when it has changed, so that its renderer updates itself.</summary>
public interface IUpdatableModel
{
    event Action? ModelUpdated;
}
