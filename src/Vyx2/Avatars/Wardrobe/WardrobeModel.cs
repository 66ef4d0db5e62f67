namespace Vyx2.Avatars;

/// <summary>What the wardrobe shows now.</summary>
public sealed class WardrobeModel
{
    public enum Mode
    {
        Dressingroom = 0,
        Shop = 1,
    }
}
