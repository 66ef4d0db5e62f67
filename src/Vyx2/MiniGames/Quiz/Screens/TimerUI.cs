/*
 * Drives a horizontally filled image from the fraction of time left: setup looks the image up and
 * starts it full, and SetProgress then updates it.
 */
using Engine.UI;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Shows the remaining time as a bar.</summary>
public sealed class TimerUI : QuizScreen
{
    private Image? timeFillImage;

    /// <summary>
    /// Does nothing without an image. Clamping turns a slightly negative last value into an empty
    /// bar.
    /// </summary>
    public void SetProgress(float progress) => timeFillImage?.FillAmount = Math.Clamp(progress, 0f, 1f);

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_timer";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        timeFillImage = GetComponentById<ImageUI>("time")?.Image;
        if (timeFillImage is not null)
        {
            timeFillImage.Type = ImageType.Filled;
            timeFillImage.FillMethod = FillMethod.Horizontal;
            timeFillImage.FillOrigin = 0;
        }

        SetProgress(1f);
    }
}
