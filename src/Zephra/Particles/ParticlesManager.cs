namespace Zephra.Particles;

/// <summary>Plays particles by name.</summary>
public sealed class ParticlesManager
{
    public void Initialize()
    {
    }
}
