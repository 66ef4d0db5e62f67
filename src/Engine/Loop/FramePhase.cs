namespace Engine;

/// <summary>The parts of a frame, in their order.</summary>
public enum FramePhase
{
    Input,
    FixedStep,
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
