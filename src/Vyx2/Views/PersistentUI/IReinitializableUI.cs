namespace Vyx2.Views;

/// <summary>Brings itself up to date when it is shown again.</summary>
public interface IReinitializableUI
{
    void Reinitialize();
}
