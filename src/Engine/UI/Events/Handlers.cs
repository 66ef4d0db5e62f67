using Engine.Input;

namespace Engine.UI;

// All that a component can take part in, in one place. A component implements what it wants to hear of; the event goes
// to the nearest object, from the one that was hit up through its parents, on which an enabled component handles it.

/// <summary>The pointer came over the object, or over one below it, or left. Both go on while a button is held.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent e);

    void OnPointerExit(PointerEvent e);
}

/// <summary>A press began on the object. The end goes to the object that took the press, wherever the pointer is then.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent e);

    void OnPointerUp(PointerEvent e);
}

/// <summary>The pointer went down and up over the object without another one being dragged.</summary>
public interface IClickHandler
{
    void OnPointerClick(PointerEvent e);
}

public interface IDragHandler
{
    /// <summary>A press began that may become a drag.</summary>
    void OnDragPrepared(PointerEvent e)
    {
    }

    void OnDragBegan(PointerEvent e);

    void OnDrag(PointerEvent e);

    void OnDragEnded(PointerEvent e);
}

/// <summary>Something that was dragged has been let go over the object.</summary>
public interface IDropHandler
{
    void OnDrop(PointerEvent e);
}

public interface IWheelHandler
{
    /// <summary>The notches are in <see cref="PointerEvent.Wheel"/>, +1 for one notch up.</summary>
    void OnWheel(PointerEvent e);
}

/// <summary>The object became the one selected object, or no longer is.</summary>
public interface ISelectionHandler
{
    void OnSelected();

    void OnDeselected();

    /// <summary>Something was typed while the object is selected.</summary>
    void OnTyped(IReadOnlyList<TextInput> input)
    {
    }
}

/// <summary>The object was asked to do what it is there for, without a pointer.</summary>
public interface ISubmitHandler
{
    void OnSubmit();
}
