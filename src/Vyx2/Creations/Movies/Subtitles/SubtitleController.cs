using Engine.Text;
using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Shows the subtitle of a movie and the speaker's name, for as long as it takes to read them.</summary>
public sealed class SubtitleController : Component
{
    private float timeLeft;
    private bool running;

    public InputField SubtitleText { get; set; } = null!;

    public TextGraphic NameText { get; set; } = null!;

    /// <summary>The background of the name, which has the colour of the role.</summary>
    public Image NameColorImage { get; set; } = null!;

    /// <summary>Shows a subtitle. It stays until <see cref="StartTime"/> or <see cref="Show"/> ends it.</summary>
    public void SetSubtitle(string? text, string? avatarActorName, Color color, bool selectInput)
    {
        running = false;
        SetSubtitleText(text);
        SetAvatarName(avatarActorName);
        SetSubtitleColor(color);
        Show(true);
        if (selectInput)
            SubtitleText.Activate();
    }

    public void Show(bool isShown) => SceneObject.SetActive(isShown);

    public void SetSubtitleText(string? text) => SubtitleText.SetSilently(text ?? "");

    public void SetAvatarName(string? name) => NameText.Text = name ?? "";

    public void SetSubtitleColor(Color color) => NameColorImage.Color = color;

    /// <summary>Hides the subtitle after a number of seconds, not counting the time while it is paused.</summary>
    public void StartTime(float seconds) => (timeLeft, running) = (seconds, true);

    public void Pause() => running = false;

    public void Resume() => running = true;

    protected override void OnFrame()
    {
        if (!running)
            return;

        timeLeft -= App.Clock.DeltaTime;
        if (timeLeft > 0f)
            return;

        running = false;
        Show(false);
    }
}
