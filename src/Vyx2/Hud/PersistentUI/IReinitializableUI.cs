namespace Vyx2.Hud;

/// <summary>Brings itself up to date when it is shown again.</summary>
public interface IReinitializableUI
{
    void Reinitialize();
}
