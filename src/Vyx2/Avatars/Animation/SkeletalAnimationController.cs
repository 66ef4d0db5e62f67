namespace Vyx2.Avatars;

/// <summary>Moves an avatar.</summary>
public abstract class SkeletalAnimationController : Component
{
    public abstract void Play(string animationName, bool loop, bool useRandomStartTime, bool useRandomTimeScale);
}
