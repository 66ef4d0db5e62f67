namespace Engine.Particles;

/// <summary>Particles that come all at once, at a time of the system.</summary>
[Authored]
public struct ParticleBurst
{
    public float Time;
    public int Count;
}
