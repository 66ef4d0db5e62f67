namespace Engine.Skeletons;

/// <summary>While it is on, some base slots are drawn just before another one, with all that follows them.</summary>
public sealed record OrderTimeline(string[] Slots, string Before, float[] Times, bool[] IsOn)
{
    internal bool IsOnAt(float time) => IsOn[Keys.At(Times, time)];

    internal bool Moves(Slot slot) => Array.IndexOf(Slots, slot.Anchor.Name) >= 0;
}
