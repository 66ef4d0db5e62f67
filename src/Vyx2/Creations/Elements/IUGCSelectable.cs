/*
 * Lets an element react to selection, as a text does to start and end its editing.
 */
namespace Vyx2.Creations;

public interface IUGCSelectable
{
    void OnSelected();

    void OnDeselected();
}
