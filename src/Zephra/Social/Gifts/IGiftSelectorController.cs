namespace Zephra.Social;

/// <summary>The screen on which the player chooses an item to give away.</summary>
public interface IGiftSelectorController
{
    void Close();
}
