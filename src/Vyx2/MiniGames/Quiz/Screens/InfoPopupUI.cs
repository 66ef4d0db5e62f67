using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Says what is awaited.</summary>
public sealed class InfoPopupUI : QuizScreen
{
    public TextUI? Headline { get; private set; }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_info_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        Headline = GetComponentById<TextUI>("headline");
    }
}
