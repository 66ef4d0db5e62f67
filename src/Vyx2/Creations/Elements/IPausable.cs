namespace Vyx2.Creations;

/// <summary>An element with an animation or a sound of its own.</summary>
public interface IPausable
{
    void Pause();

    void Resume();
}
