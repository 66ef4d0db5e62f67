namespace Vyx2.Hud;

/// <summary>A screen that updates itself when it is shown again.</summary>
public interface IReinitializableUI
{
    void Reinitialize();
}
