namespace Zephra.Social;

/// <summary>Lets the player choose what to give.</summary>
public interface IGiftSelectorController
{
    void Close();
}
