/*
 * Holds one value per control state, which Of looks up; as a record with init-only properties,
 * sets compare by their values.
 */
namespace Engine.UI;

/// <summary>One value for each state of a control.</summary>
[Authored]
public sealed record StateValues<T>
{
    /// <summary>
    /// Values that an initialiser leaves out stay at the default of T, null for reference types.
    /// </summary>
    public StateValues()
    {
    }

    /// <summary>Sets the same value for all states.</summary>
    public StateValues(T all) => Normal = Highlighted = Pressed = Selected = Disabled = all;

    public T Normal { get; init; } = default!;

    public T Highlighted { get; init; } = default!;

    public T Pressed { get; init; } = default!;

    public T Selected { get; init; } = default!;

    public T Disabled { get; init; } = default!;

    /// <summary>
    /// States without an arm here fall back to Normal.
    /// </summary>
    public T Of(ControlState state) => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };
}
