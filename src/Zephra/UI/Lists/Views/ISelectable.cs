namespace Zephra.UI;

/// <summary>Shows whether it is the chosen one.</summary>
public interface ISelectable
{
    void Select();

    void Deselect();
}
