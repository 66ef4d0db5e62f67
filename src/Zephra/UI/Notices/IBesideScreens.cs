namespace Zephra.UI;

/// <summary>Something on a screen layer that is not a screen, such as a tooltip: the player can go on playing beside it.</summary>
public interface IBesideScreens
{
    /// <summary>Whether it has opened a screen of its own, which does interrupt the player.</summary>
    bool HasOpenScreen => false;
}
