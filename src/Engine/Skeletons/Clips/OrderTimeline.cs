namespace Engine.Skeletons;

/// <summary>
/// Changes the drawing order over time: while it is on, some base slots and all slots that
/// follow them are drawn just before another slot.
/// </summary>
public sealed record OrderTimeline(string[] Slots, string Before, float[] Times, bool[] IsOn)
{
    internal bool IsOnAt(float time) => IsOn[Keys.At(Times, time)];

    internal bool Moves(Slot slot) => Array.IndexOf(Slots, slot.Anchor.Name) >= 0;
}
