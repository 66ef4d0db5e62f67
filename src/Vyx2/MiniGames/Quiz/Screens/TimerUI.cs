using Engine.UI;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Shows a share of time as a bar.</summary>
public sealed class TimerUI : QuizScreen
{
    private Image? timeFillImage;

    public void SetProgress(float progress)
    {
        // Its style, which may come later, has another type.
        if (timeFillImage is { } fill)
            (fill.Type, fill.FillMethod, fill.FillOrigin, fill.FillAmount) = (ImageType.Filled, FillMethod.Horizontal, 0, Math.Clamp(progress, 0f, 1f));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_timer";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        timeFillImage = GetComponentById<ImageUI>("time")?.Image;
        SetProgress(1f);
    }
}
