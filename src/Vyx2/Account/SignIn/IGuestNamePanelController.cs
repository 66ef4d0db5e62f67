namespace Vyx2.Account;

/// <summary>Lets a new player choose the name of his guest.</summary>
public interface IGuestNamePanelController
{
    event Action? OnBackClicked;

    /// <param name="culture">Decides which names are free.</param>
    void Open(string? culture);

    void Close();
}
