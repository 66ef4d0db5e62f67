namespace Engine.Audio;

/// <summary>The place in the world from which sounds are heard. If there are several, the one enabled last counts.</summary>
public sealed class AudioListener : Component
{
    protected override void OnEnabled() => App.Audio.Add(this);

    protected override void OnDisabled() => App.Audio.Remove(this);
}
