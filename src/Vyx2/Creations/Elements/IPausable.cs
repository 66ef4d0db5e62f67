namespace Vyx2.Creations;

/// <summary>An element whose animation or sound can be paused.</summary>
public interface IPausable
{
    void Pause();

    void Resume();
}
