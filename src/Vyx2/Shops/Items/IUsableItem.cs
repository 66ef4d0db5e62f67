namespace Vyx2.Shops;

/// <summary>Something that the player can pick, and wear, place or play.</summary>
public interface IUsableItem
{
    event Action<IUsableItem>? SelectedChanged;

    event Action<IUsableItem>? IsUsedChanged;

    bool IsSelected { get; }

    bool IsUsed { get; set; }

    /// <summary>Called by <see cref="Selection"/> when this item was picked or let go.</summary>
    void SelectionUpdated();
}
