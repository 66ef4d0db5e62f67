namespace Engine.Particles;

/// <summary>A number of particles sent out at once, at the given time of the particle system.</summary>
[Authored]
public struct ParticleBurst
{
    public float Time;
    public int Count;
}
