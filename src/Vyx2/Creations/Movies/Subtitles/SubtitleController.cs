using Engine.Text;
using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Shows who says what in a movie, for as long as it takes to read it.</summary>
public sealed class SubtitleController : Component
{
    private float timeLeft;
    private bool running;

    public InputField SubtitleText { get; set; } = null!;

    public TextGraphic NameText { get; set; } = null!;

    /// <summary>Takes the colour of the role.</summary>
    public Image NameColorImage { get; set; } = null!;

    /// <summary>Shows the line until somebody starts its time or hides it.</summary>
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

    /// <summary>Hides the line after so many seconds in which it was seen.</summary>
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
