using Engine.Input;

namespace Engine.UI;

/// <summary>A component that is told when its object becomes the one selected object, and when it no longer is.</summary>
public interface ISelectionHandler
{
    void OnSelected();

    void OnDeselected();

    /// <summary>Called for everything that is typed while the object is selected.</summary>
    void OnTyped(TextInput step)
    {
    }
}
