namespace Zephra.UI;

/// <summary>Something that shows whether it is selected.</summary>
public interface ISelectable
{
    void Select();

    void Deselect();
}
