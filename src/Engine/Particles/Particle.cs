/*
 * Keeps one particle's state, which ParticleSystem updates in place by reference.
 */
using System.Numerics;

namespace Engine.Particles;

internal struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Age;
    public float Life;
    public float Size;
    public float Turn;
    /// <summary>
    /// In radians per second, unlike StartSpin.
    /// </summary>
    public float Spin;
    public Color Color;
    public int Picture;
}
