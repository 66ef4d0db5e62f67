using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The item that the player has picked, wherever he picked it.</summary>
public static class Selection
{
    private static readonly StaticState<IItemRelation?> Selected = new(() => null);
    private static readonly StaticState<Action?> Changed = new(() => null);

    public static event Action SelectionChanged
    {
        add => Changed.Value += value;
        remove => Changed.Value -= value;
    }

    public static IItemRelation? Item
    {
        get => Selected.Value;
        set
        {
            if (value == Selected.Value)
                return;

            Selected.Value = value;
            Receivers.Tell(Changed.Value, static receiver => receiver());
        }
    }
}
