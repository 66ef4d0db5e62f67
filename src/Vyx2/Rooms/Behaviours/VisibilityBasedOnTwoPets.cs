namespace Vyx2.Rooms;

/// <summary>Shows its object by whether the package of pets holds two. The game sells no such package, and so the object stays as it is.</summary>
public sealed class VisibilityBasedOnTwoPets : Component
{
    public bool HideOn2Pets { get; set; }
}
