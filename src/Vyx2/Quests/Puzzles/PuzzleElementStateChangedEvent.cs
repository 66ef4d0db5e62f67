namespace Vyx2.Quests;

/// <summary>Reports that a switch of a puzzle was turned on or off.</summary>
public sealed class PuzzleElementStateChangedEvent(int elementIndex, bool on) : EventBase
{
    public int ElementIndex { get; } = elementIndex;

    public bool On { get; } = on;
}
