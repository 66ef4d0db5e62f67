namespace Zephra.Gifts;

/// <summary>Lets the player choose what to give.</summary>
public interface IGiftSelectorController
{
    void Close();
}
