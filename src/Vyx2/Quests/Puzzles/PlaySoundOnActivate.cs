using Engine.Audio;
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Plays a sound each time its object is activated.</summary>
public sealed class PlaySoundOnActivate : Component
{
    private IAssetLoader<AudioClip>? loader;

    [Authored]
    private string SoundName { get; set; } = "";

    /// <summary>Whether the sound is missing from the asset catalogue and must be loaded directly.</summary>
    [Authored]
    private bool Blind { get; set; } = true;

    protected override void OnEnabled()
    {
        if (SoundName.Length == 0)
            return;

        if (Blind)
            PlayBlind().Detach("An object appears without its sound");
        else
            Managers.AudioManager.PlaySound(SoundName, SceneObject);
    }

    protected override void OnRemoved() => loader?.Dispose();

    private async Task PlayBlind()
    {
        loader?.Dispose();
        loader = Managers.AssetManager.LoadAssetBlind<AudioClip>(SoundName, ZephraFileExtensions.WAV);
        if (await loader is { } clip && this.IsAlive())
            Managers.AudioManager.PlaySound(clip, SceneObject);
    }
}
