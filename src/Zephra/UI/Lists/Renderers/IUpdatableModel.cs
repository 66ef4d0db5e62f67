namespace Zephra.UI;

/// <summary>A model that says when it has changed, so that whatever shows it draws it anew.</summary>
public interface IUpdatableModel
{
    event Action? ModelUpdated;
}
