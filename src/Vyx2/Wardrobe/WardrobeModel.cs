namespace Vyx2.Wardrobe;

/// <summary>What the wardrobe shows now.</summary>
public sealed class WardrobeModel
{
    public enum Mode
    {
        Dressingroom = 0,
        Shop = 1,
    }
}
