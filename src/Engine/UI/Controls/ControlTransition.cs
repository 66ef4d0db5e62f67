namespace Engine.UI;

/// <summary>How a control shows its state. The numbers stand in files.</summary>
public enum ControlTransition
{
    None = 0,
    Tint = 1,
    SpriteSwap = 2,
    Animation = 3,
}
