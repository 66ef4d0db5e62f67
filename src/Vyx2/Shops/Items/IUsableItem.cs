namespace Vyx2.Shops;

/// <summary>An item that the player can select, and then wear, place or play.</summary>
public interface IUsableItem
{
    event Action<IUsableItem>? SelectedChanged;

    event Action<IUsableItem>? IsUsedChanged;

    bool IsSelected { get; }

    bool IsUsed { get; set; }

    /// <summary>Called by <see cref="Selection"/> when this item was selected or deselected.</summary>
    void SelectionUpdated();
}
