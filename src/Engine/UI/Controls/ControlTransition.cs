namespace Engine.UI;

/// <summary>How a control shows its state. Files store these numbers, so they must stay the same.</summary>
public enum ControlTransition
{
    None = 0,
    Tint = 1,
    SpriteSwap = 2,
    Animation = 3,
}
