namespace Vyx2.UI;

/// <summary>Brings itself up to date when it is shown again.</summary>
public interface IReinitializableUI
{
    void Reinitialize();
}
