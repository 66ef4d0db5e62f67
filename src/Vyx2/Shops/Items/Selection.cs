namespace Vyx2.Shops;

/// <summary>The item that the player has selected in any screen. At most one item is selected at a time.</summary>
public static class Selection
{
    private static readonly StaticState<IUsableItem?> Selected = new(() => null);
    private static readonly StaticState<Action?> Updated = new(() => null);

    public static event Action SelectionUpdated
    {
        add => Updated.Value += value;
        remove => Updated.Value -= value;
    }

    public static IUsableItem? Item
    {
        get => Selected.Value;
        set
        {
            var previous = Selected.Value;
            if (value == previous)
                return;

            Selected.Value = value;
            previous?.SelectionUpdated();
            value?.SelectionUpdated();
            Receivers.Tell(Updated.Value, static receiver => receiver());
        }
    }
}
