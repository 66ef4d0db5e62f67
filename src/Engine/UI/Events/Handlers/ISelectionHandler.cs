using Engine.Input;

namespace Engine.UI;

/// <summary>The object became the one selected object, or no longer is.</summary>
public interface ISelectionHandler
{
    void OnSelected();

    void OnDeselected();

    /// <summary>Something was typed while the object is selected.</summary>
    void OnTyped(TextInput step)
    {
    }
}
