using Engine.UI;

namespace Zephra.UI;

/// <summary>Plays a sound when a button is clicked.</summary>
public sealed class ButtonSoundStyleHandler : Component
{
    private Button? heard;

    /// <summary>The button that plays the sound; by default the one on the same object.</summary>
    [Authored]
    private Button? Button { get; set; }

    public SoundStyle? SoundStyle { get; set; }

    protected override void OnStarted()
    {
        heard = Button.OrNull() ?? SceneObject.Get<Button>();
        heard?.Clicked.Add(OnClicked);
    }

    protected override void OnRemoved() => heard.OrNull()?.Clicked.Remove(OnClicked);

    private void OnClicked()
    {
        if (SoundStyle.OrNull()?.GetRandomClip() is { } clip)
            Managers.AudioManager?.PlaySound(clip);
    }
}
