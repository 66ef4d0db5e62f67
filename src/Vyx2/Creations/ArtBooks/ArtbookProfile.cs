/*
 * Wraps a profile as a usable item with its selection and use. Selection is not stored here but
 * compared with Selection.Item, so whoever changes that calls SelectionUpdated to have
 * SelectedChanged raised.
 */
using Vyx2.Shops;
using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>A player whose avatar is offered for placing in a creation.</summary>
public sealed class ArtbookProfile(Profile profile) : IUsableItem
{
    public event Action<IUsableItem>? SelectedChanged;

    public event Action<IUsableItem>? IsUsedChanged;

    public Profile Profile => profile;

    public string? ProfileId => profile.Id;

    public string? Name => profile.Name;

    public bool IsSelected => Selection.Item == this;

    public bool IsUsed
    {
        get;
        set
        {
            // Setting the value it already has raises no event.
            if (value == field)
                return;

            field = value;
            IsUsedChanged?.Invoke(this);
        }
    }

    public void SelectionUpdated() => SelectedChanged?.Invoke(this);
}
