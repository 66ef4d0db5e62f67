namespace Engine;

/// <summary>The phases of a frame, in the order in which they run.</summary>
public enum FramePhase
{
    Input,
    Frame,
    Waits,
    Tweens,
    Animation,
    Late,
    Layout,
    Draw,
    EndOfFrame,
    Destruction,
}
