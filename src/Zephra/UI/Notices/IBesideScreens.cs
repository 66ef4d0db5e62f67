namespace Zephra.UI;

/// <summary>Lies on a layer without being a screen: the player goes on with what he does.</summary>
public interface IBesideScreens
{
    /// <summary>Whether a screen lies open that belongs to it.</summary>
    bool HasOpenScreen => false;
}
