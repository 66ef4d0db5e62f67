/*
 * Turns requests into AudioInstance objects on the AudioBehavior of the parent or, without one, of
 * a global player object. Initialize must come first; until then, and again after Reset, requests
 * yield a DisabledAudioInstance. Ambient music takes the same path, but ChangeAmbiance remembers
 * the current one so that a new piece can fade in while the old one fades out.
 */
using Engine.Audio;

namespace Zephra.Assets;

public sealed class AudioManager : IAudioManager
{
    private IAssetManager? assets;
    private SceneObject? player2D;
    private IAudioInstance? currentAmbiance;

    /// <summary>The music that plays now; null if it has ended or could not be loaded.</summary>
    private IAudioInstance? Ambiance => currentAmbiance is AudioInstance { IsOver: false } ? currentAmbiance : null;

    public void Initialize(IAssetManager assetManager)
    {
        // The first asset manager stays until Reset, while the player object is made anew if it
        // was destroyed.
        assets ??= assetManager;
        if (player2D.IsAlive())
            return;

        player2D = new SceneObject("AudioManager_2DPlayer");
        App.Scenes.Keep(player2D);
        player2D.AddComponent<AudioBehavior>().IsGlobalSound = true;
    }

    /// <summary>
    /// The behavior is looked up first, so that no load begins for a sound that cannot be played.
    /// </summary>
    public IAudioInstance PlaySound(string soundName, SceneObject? parent = null, AudioConfig? config = null) =>
        FindBehavior(parent, soundName) is { } behavior
            ? new AudioInstance(soundName, assets!.LoadAssetAsync<AudioClip>(soundName), behavior, config ?? AudioConfig.SingleSound)
            : new DisabledAudioInstance(soundName);

    public IAudioInstance PlaySound(AudioClip? clip, SceneObject? parent = null, AudioConfig? config = null) =>
        clip.IsAlive() && FindBehavior(parent, clip.Name) is { } behavior
            ? new AudioInstance(clip, behavior, config ?? AudioConfig.SingleSound)
            : new DisabledAudioInstance(clip?.Name ?? "");

    public IAudioInstance PlayAmbientSound(string soundName, float volume, float fadeDuration) =>
        ChangeAmbiance(soundName, fadeDuration, () => PlaySound(soundName, null, AudioConfig.CreateAmbianceConfig(volume, fadeDuration)));

    public IAudioInstance PlayAmbientSound(AudioClip? clip, float volume, float fadeDuration) =>
        ChangeAmbiance(clip?.Name, fadeDuration, () => PlaySound(clip, null, AudioConfig.CreateAmbianceConfig(volume, fadeDuration)));

    public void StopAmbientSound(float fadeDuration)
    {
        var ending = Ambiance;
        // Forgotten before its fade ends, so that asking for the same music meanwhile starts a new
        // instance instead of returning the fading one.
        currentAmbiance = null;
        ending?.FadeOut(fadeDuration);
    }

    public void Reset()
    {
        currentAmbiance = null;
        // Silence disposes the instances, so their Stopped events are not raised.
        foreach (var behavior in App.Scenes.FindAll<AudioBehavior>(includeInactive: true))
            behavior.Silence();
        player2D?.Destroy();
        (assets, player2D) = (null, null);
    }

    private IAudioInstance ChangeAmbiance(string? name, float fadeDuration, Func<IAudioInstance> play)
    {
        // Same name means same music: the running instance is returned and the new volume and fade
        // are ignored. A null clip matches nothing, so it fades out the present music and gives a
        // disabled instance.
        if (Ambiance is { } playing && playing.Name == name)
            return playing;

        StopAmbientSound(fadeDuration);
        return currentAmbiance = play();
    }

    /// <summary>Gives null if the sound could not be heard: the manager is not initialised or the object is not active.</summary>
    private AudioBehavior? FindBehavior(SceneObject? parent, string soundName)
    {
        parent ??= player2D;
        // One behavior per object is reused, so the object's sounds share its pool of sources.
        if (assets is not null && parent is { IsDestroyed: false, ActiveInHierarchy: true })
            return parent.GetOrAdd<AudioBehavior>();

        Log.Warning($"The sound '{soundName}' is not played: {(assets is null ? "the audio manager is not initialised" : $"{parent} is not active")}");
        return null;
    }
}
